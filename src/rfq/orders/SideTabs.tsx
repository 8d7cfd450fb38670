import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Tabs } from '@/components/display/Tabs'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { RoleType } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { sidesIn } from './openOrders'

/** Keys. */
const SIDES: Record<string, string | undefined> = {
  [RoleType.Buyer]: 'lang_Buy_Orders',
  [RoleType.Seller]: 'lang_Sell_Orders',
}

interface Props {
  line?: string
  side?: string
  onSide(side?: string): void
}

/** Below the header of order lists, for companies that both buy and sell in this line of business. */
export const SideTabs = observer(function SideTabs({ line, side = '', onSide }: Props) {
  const sides = sidesIn(line)
  if (sides.length < 2) return null
  return (
    <View style={styles.sides}>
      <Tabs
        look="segments"
        labels={sides.map((each) => translate(SIDES[each] ?? ''))}
        selected={sides.indexOf(side)}
        onSelect={(index) => onSide(sides[index])}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  sides: {
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_min,
    backgroundColor: AppColors.darkBlue,
  },
})
