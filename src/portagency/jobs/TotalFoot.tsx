import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { money } from '@/kit/prices/money'
import type { CostSheet } from '../costs/CostSheet'

interface TotalFootProps {
  sheet: CostSheet
  /** Of the button. */
  title: string
  onSend(): unknown
}

/** What an account comes to while it is typed, and the button that sends it. */
export const TotalFoot = observer(function TotalFoot({ sheet, title, onSend }: TotalFootProps) {
  const { total, currency, isFinal, isInDollars } = sheet
  return (
    <PriceFooterBar
      amountName={translate(isFinal ? 'PA_Final_Grand_Total' : 'BU_Est_Grand_Total')}
      amountNameSubStr={isInDollars ? undefined : `\n${money(total.local, currency)}`}
      amountValue={total.dollars}
      titles={[title]}
      footerButtonClick={onSend}
    />
  )
})
