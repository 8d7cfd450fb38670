import type { DetailGroup } from '@/core/api/rfq'
import { OrderStatus } from '@/core/api/rfqCodes'
import { FunctionName } from '@/core/roles/permissions'
import { QuotationHeader } from '@/core/settings/codes'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { childrenOf, type QuotationPart, type Trade, writing } from '@/rfq/trade'
import { CrewCosts } from './quotation/CrewCosts'
import { CrewingCostTable } from './quotation/CrewingCostTable'
import { CrewingRfqForm } from './requestForm'

const { All, Open, Appointed, Completed, Cancelled, Closed, Expired } = OrderStatus
const { Crew_Wages, Summary } = QuotationHeader

const rankTitle = ({ rank = '-', number = '-', contractMonth = '-' }: DetailGroup) =>
  `${rank} × ${number}\n${labelled(translate('Contract_Length_Month'), String(contractMonth))}`

/** Wages by rank, what else hiring costs, and what it all comes to. */
function pages(details: readonly DetailGroup[]): QuotationPart[] {
  const named = (wanted: string) => details.filter(({ group }) => group === wanted)
  return [
    { title: 'QuotationHeader_Crew_Wages', groups: named(Crew_Wages) },
    {
      title: 'lang_Other_Cost',
      groups: details.filter(({ group }) => group !== Crew_Wages && group !== Summary),
    },
    // The table of costs, then what every quotation ends with.
    { title: 'QuotationHeader_Summary', groups: named(Summary).flatMap(childrenOf<DetailGroup>) },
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
      [Crew_Wages]: { title: rankTitle, folds: true, shows: ['rank', 'number', 'contractMonth'] },
      [Summary]: {
        Body: CrewingCostTable,
        shows: ['monthlyCost', 'yearlyCost', 'totalMonthlyCost', 'totalYearlyCost'],
      },
    },
    write: writing<CrewCosts>((form) => new CrewCosts(form), { [Summary]: CrewingCostTable }),
  },
}
