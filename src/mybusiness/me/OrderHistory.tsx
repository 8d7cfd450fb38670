/*
 * Offers the ways to a user's orders: two buttons side by side for buying and selling, and two
 * rows for requests and the order summary. The buttons navigate directly. The rows first let the
 * user choose a line of business through `chooseLine`, and go on only with the code it answers.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openChoice } from '@/components/overlay/openChoice'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { getLines } from '@/home'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { openOrders, sidesIn } from '@/rfq'

/**
 * Both keys serve twice, as the text of the row and as the title of the choice it opens.
 */
const REQUESTS = 'ME_mybusiness_OrderManagement_MyRFQ_title'
const ORDERS = 'ME_mybusiness_OrderSummary_commonheader_title'

/** Each line of business has a list of its own. Answers the code of the chosen one. */
async function chooseLine(title: string) {
  // Read once and kept, because the answer is a position in this very list. Reading it again after
  // the wait could match the position to another line.
  const lines = getLines()
  const chosen = await openChoice({
    title: translate(title),
    options: lines.map(({ tile }) => translate(tile.title)),
    icons: lines.map(({ tile }) => tile.icon),
  })
  // Compared with `undefined` because the first option answers 0, which is falsy: 0 gives the code
  // of `lines[0]`, while no choice gives none.
  return chosen === undefined ? undefined : lines[chosen]?.code
}

async function openRequests() {
  const line = await chooseLine(REQUESTS)
  // Without a choice nothing opens and the user stays on the page.
  if (line) await openOrders(line)
}

async function openSummary() {
  const line = await chooseLine(ORDERS)
  // The summary opens on the first side that `sidesIn` names for the line.
  if (line) NavigationService.navigate('OrderSummaryScreen', { Role: line, RoleType: sidesIn(line)[0] })
}

/** The ways to everything that was asked for, bought and sold. */
export const OrderHistory = observer(function OrderHistory({ navigation }: { navigation: ScreenNavigation }) {
  // `isBuyOrder` is both the parameter of the route and what decides which button gets the
  // dividing line.
  const sides = [
    { title: 'ME_buy_order', icon: images.me.buy_order, isBuyOrder: true },
    { title: 'ME_sell_order', icon: images.me.sell_order, isBuyOrder: false },
  ]
  // Guests see the two buttons but not the rows below them. `currentUser` is read inside the
  // observer, so the rows can appear upon sign-in.
  return (
    <Section title={translate('ME_order_history')}>
      <View style={styles.sides}>
        {sides.map(({ title, icon, isBuyOrder }) => (
          <Touchable
            key={title}
            style={[styles.side, !isBuyOrder && styles.second]}
            onPress={() => navigation.navigate('MeBuyOrSellOrderScreen', { isBuyOrder })}
          >
            <Picture source={icon} size={24} />
            <Text style={styles.name}>{translate(title)}</Text>
          </Touchable>
        ))}
      </View>
      {currentUser.isLogin && (
        <View style={styles.lists}>
          <FieldRow
            frame="line"
            icon={images.mybiz.rfqQuote}
            value={translate(REQUESTS)}
            onPress={() => void openRequests()}
          />
          <FieldRow
            icon={images.mybiz.supplyAll}
            value={translate(ORDERS)}
            onPress={() => void openSummary()}
          />
        </View>
      )}
    </Section>
  )
})

/**
 * The divider is the left border of the second button, so no line is drawn at the outer edges.
 * `flexShrink` lets a long name wrap within its half.
 */
const styles = StyleSheet.create({
  sides: { flexDirection: 'row' },
  lists: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColors.line },
  side: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_min,
    minHeight: 60,
    paddingHorizontal: AppDimens.space_min,
  },
  second: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: AppColors.line },
  name: { ...textNormalBlack, flexShrink: 1 },
})
