import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import type { DetailItem } from '../../details/readDetails'
import { boxes } from './boxes'
import { Total } from './Total'

interface PremiumRowsProps {
  items: readonly DetailItem[]
  total: number | string
}

/** What each insurance costs, and all of them together. */
export const PremiumRows = observer(function PremiumRows({ items, total }: PremiumRowsProps) {
  const head = {
    leftText: translate('PRODUCT_TYPE'),
    rightText: translate('PREMIUM'),
    rightTextStyle: boxes.name,
  }
  const rows = items.map(({ title, content }) => ({ leftText: title, rightText: String(content ?? '') }))
  return (
    <>
      <InfoRows hiddenColon rows={[head, { isLine: true }, ...rows]} />
      <Total label={translate('lang_Total_Premium')} amounts={[money(total)]} />
    </>
  )
})
