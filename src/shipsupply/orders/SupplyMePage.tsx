/*
 * Builds the user's own page for the shop: a header, a credit card block outside the China
 * channel, the order counts and a list of links. Counts come from an order request that is
 * repeated on opening, on return and after signing in. Links that need an account go through
 * asUser, which asks for a sign-in first, and two more links appear for sellers. The list is
 * rebuilt on each render, so signing in or out changes it at once.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { MeHeader, signedIn } from '@/account'
import { isChinaChannel } from '@/common/device'
import { gotoStandardAndLogisticTerms } from '@/common/pages'
import { FlagView } from '@/components/display/CountryFlag'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Loaded } from '@/components/page/Loaded'
import { PageContainer } from '@/components/page/PageContainer'
import { getSelectedCurrencyData } from '@/core/currency/currency'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { RoleType, roleTypeInLine } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { CreditCard } from '@/finance'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { openOrders } from '@/rfq'
import { OrderApi } from '../api/OrderApi'
import { ShipSupplyMeBuyOrderView } from './ShipSupplyMeBuyOrderView'

const ChosenCurrency = observer(function ChosenCurrency() {
  const { code, currency } = getSelectedCurrencyData()
  return (
    <View style={styles.currency}>
      <FlagView code={code} style={styles.flag} />
      <Text style={textNormalGrey}>{currency}</Text>
    </View>
  )
})

/** What the user has in the shop: orders, requests, addresses, and what a supplier has sold. */
export default observer(function SupplyMePage({ navigation }: { navigation: ScreenNavigation }) {
  // Only orderCount of the answer is used on this page; the orders that come with it are not
  // shown.
  const [latest] = useState(() => new Loaded(() => OrderApi.getMyOrderList('APP_ALL', 1, 1)))
  const { isLogin } = currentUser
  // Reads currentUser afresh instead of the isLogin of the render, because it also runs later, for
  // example right after a sign-in. For a guest the counts of the previous user are cleared rather
  // than loaded.
  const getOrderListCount = () => (currentUser.isLogin ? latest.load() : latest.clear())
  useRefresh(getOrderListCount, onOpen, onReturn(navigation), onSignIn)

  // Wraps an action in a sign-in check and returns the press handler. The action runs after
  // signedIn has resolved, and not at all if the answer is falsy, so a user who gives up stays on
  // this page.
  const asUser = (open: () => unknown) => () => void signedIn().then((isBack) => isBack && open())
  // Requires a login as well as the seller role, so user information left over from earlier cannot
  // bring up the seller links.
  const isSeller = isLogin && roleTypeInLine(currentUser.userInformation, 'SS') === RoleType.Seller
  const openCompanyOrders = (side: RoleType) =>
    navigation.navigate('MyOrderTabsListPage', { Role: 'SS', RoleType: side })
  // The order here is the order on the page. Entries for sellers are false for others and filtered
  // out at the end, so the length counts just what is shown. Titles double as React keys and must
  // stay unique.
  const entries = [
    isSeller && {
      title: 'lang_Sell_Orders',
      icon: images.me.sell_order,
      // Needs no asUser, since the entry exists only for a signed-in seller.
      press: () => openOrders('SS', RoleType.Seller),
    },
    {
      title: 'SS_co_orders',
      icon: images.me.buy_order,
      press: asUser(() => openCompanyOrders(RoleType.Buyer)),
    },
    isSeller && {
      title: 'SS_co_sales',
      icon: images.me.sell_order,
      press: () => openCompanyOrders(RoleType.Seller),
    },
    {
      title: 'SS_my_marine_match',
      icon: images.mybiz.enquiryManagement,
      press: asUser(() => navigation.navigate('MariveSupplyListScreen')),
    },
    {
      title: 'SS_address_list',
      icon: images.me.my_address,
      press: asUser(() => navigation.navigate('AddressListScreen')),
    },
    {
      title: 'ME_account_AccountConfig_MyReview_title',
      icon: images.me.my_review,
      press: asUser(() => navigation.navigate('ReviewScreen', { line: 'SS' })),
    },
    {
      title: 'ME_feed_back',
      icon: images.mybiz.messageFeedback,
      // Open to guests too, like the currency and the terms below.
      press: () => navigation.navigate('ComprehensiveFeedback', { bizType: 'me' }),
    },
    {
      title: 'lang_Currency',
      icon: images.me.supply_currency(),
      value: <ChosenCurrency />,
      press: () => navigation.navigate('CurrencyScreen'),
    },
    {
      title: 'lang_Terms_and_Conditions',
      icon: images.me.terms_and_agreements,
      press: gotoStandardAndLogisticTerms,
    },
  ].filter((entry) => entry !== false)
  // The last row goes without a line, which works because the index refers to the filtered list: a
  // guest has 7 entries and index 6 gets none, a seller has 9 and it is index 8. The order view
  // calls the handler from asUser at once, since the tab is known only at the press.
  return (
    <>
      <MeHeader isInBusiness navigation={navigation} />
      <PageContainer safeArea={false}>
        <ScrollView contentContainerStyle={styles.page}>
          {!isChinaChannel() && <CreditCard navigation={navigation} />}
          <ShipSupplyMeBuyOrderView
            counts={isLogin ? latest.data?.orderCount : undefined}
            onOpen={(currentTab) => asUser(() => navigation.navigate('MyOrderScreen', { currentTab }))()}
          />
          <Section>
            {entries.map(({ title, icon, value, press }, index) => (
              <FieldRow
                key={title}
                frame={index < entries.length - 1 ? 'line' : 'none'}
                icon={icon}
                value={translate(title)}
                extra={value}
                onPress={() => void press()}
              />
            ))}
          </Section>
        </ScrollView>
      </PageContainer>
    </>
  )
})

/**
 * The fixed flag size keeps the currency row the same height for each flag.
 */
const styles = StyleSheet.create({
  page: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  currency: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  flag: { width: 22, height: 16 },
})
