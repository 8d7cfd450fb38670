import { OrderStatus } from '@/core/api/rfqCodes'
import { FunctionName } from '@/core/roles/permissions'
import { QuotationHeader } from '@/core/settings/codes'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { type DetailGroup, type QuotationPart, type Trade, writing } from '@/rfq/trade'
import { CrewCosts } from './quotation/CrewCosts'
import { CrewingCostForm, CrewingCostTable } from './quotation/CrewingCostTable'
import { CrewingRfqForm } from './requestForm'

const { All, Open, Appointed, Completed, Cancelled, Closed, Expired } = OrderStatus
const { Crew_Wages, Summary, Remarks, Quotation_Validity, Payment_Method, Attachments } = QuotationHeader

const rankTitle = ({ rank = '-', number = '-', contractMonth = '-' }: DetailGroup) =>
  `${rank} × ${number}\n${labelled(translate('Contract_Length_Month'), String(contractMonth))}`

/** What it all comes to, and what every quotation ends with. */
const LAST: readonly string[] = [Summary, Remarks, Quotation_Validity, Payment_Method, Attachments]

/** Wages by rank, what else hiring costs, and the end. */
function pages(details: readonly DetailGroup[]): QuotationPart[] {
  const isWages = ({ group }: DetailGroup) => group === Crew_Wages
  const isLast = ({ group }: DetailGroup) => LAST.includes(group)
  return [
    { title: 'QuotationHeader_Crew_Wages', groups: details.filter(isWages) },
    { title: 'lang_Other_Cost', groups: details.filter((group) => !isWages(group) && !isLast(group)) },
    { title: 'QuotationHeader_Summary', groups: details.filter(isLast) },
  ]
}

export const trade: Trade = {
  requests: {
    CW: {
      title: 'createrfq_crewing_title',
      fields: CrewingRfqForm,
      action: FunctionName.CrewingManningAgenciesRequestForQuotation,
    },
  },
  orders: { tabs: [All, Open, Appointed, Completed, Cancelled, Closed, Expired] },
  words: {
    bought: 'ME_mybusiness_OrderManagement_MyRFQ_title',
    sold: 'ME_mybusiness_OrderManagement_MyQuotations_title',
  },
  quotation: {
    pages,
    groups: {
      [Crew_Wages]: { title: rankTitle, folds: true },
      [Summary]: { Body: CrewingCostTable },
    },
    write: writing<CrewCosts>((form) => new CrewCosts(form), { [Summary]: CrewingCostForm }),
  },
}
