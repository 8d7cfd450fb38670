/*
 * Shows a titled panel with one tile for each line of business. `getLines` gives the tiles their
 * icon, title key and code, and a press hands that code to `openOrders`, which does the rest.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallBlack } from '@/components/look/CommonStyles'
import { Picture } from '@/components/look/Picture'
import { getLines } from '@/home'
import { translate } from '@/i18n/translate'
import { openOrders } from '@/rfq'

/** The ways to everything that was asked for, offered and ordered, by line of business. */
export const MyOrders = observer(function MyOrders() {
  // `getLines` is called during the render, so that a change in observable values it reads redraws
  // the grid.
  return (
    <View style={styles.orders}>
      <Text accessibilityRole="header" style={cardTitle}>
        {translate('lang_My_Orders')}
      </Text>
      <GridLayout
        data={getLines()}
        flat={false}
        square={false}
        renderItem={({ item: { code, tile } }) => (
          <Touchable style={styles.line} onPress={() => openOrders(code)}>
            <Picture source={tile.icon} size={26} />
            <Text numberOfLines={2} style={styles.name}>
              {translate(tile.title)}
            </Text>
          </Touchable>
        )}
      />
    </View>
  )
})

/**
 * The tiles have a least height, not a fixed one, so that they can grow with a name of two lines
 * or with larger system text. Longer names are cut off after the second line.
 */
const styles = StyleSheet.create({
  orders: {
    gap: AppDimens.space_min,
    padding: AppDimens.margin,
    borderRadius: 12,
    backgroundColor: AppColors.white,
  },
  line: {
    flex: 1,
    alignItems: 'center',
    gap: AppDimens.space_4,
    minHeight: 64,
    paddingTop: AppDimens.space_min,
  },
  name: { ...textSmallBlack, textAlign: 'center' },
})
