import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { translate } from '@/i18n/translate'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import type { DetailItem } from '../../details/readDetails'
import { boxes } from './boxes'

/** The group of this name has its heading among its rows. */
export const MONTHLY_FEE = 'Monthly Fee'

export const MonthlyFeeRows = observer(function MonthlyFeeRows({ items }: { items: readonly DetailItem[] }) {
  return (
    <>
      <Text style={boxes.name}>{translate('lang_Monthly_Fee')}</Text>
      <DetailRows rows={items} />
    </>
  )
})
