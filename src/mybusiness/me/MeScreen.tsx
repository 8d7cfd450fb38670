/*
 * Puts together the account page: a fixed header above a scrolling column of cards for credit,
 * orders, tools, entries and settings. What is shown hangs on `UserStore`, which is fetched again
 * whenever the tab is chosen or the screen regains focus while on that tab. As the page is an
 * observer, the fresh record redraws it without any state of its own.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { MeHeader, NoCompanyInfo, UserStore } from '@/account'
import { isChinaChannel } from '@/common/device'
import { Button } from '@/components/buttons/Button'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { openDialog } from '@/components/overlay/Dialog'
import { getCurrency } from '@/core/currency/currency'
import { getLanguage } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { HomeTabArray, HomeTabbar } from '@/core/status/tabs'
import { CreditCard } from '@/finance'
import { HomeStore } from '@/home'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { EntryRows } from './EntryRows'
import { companyEntries, ownEntries } from './entries'
import { OrderHistory } from './OrderHistory'
import { ToolsBar } from './ToolsBar'

/**
 * `logout` runs only from the second button; pressing the first changes nothing.
 */
const askToSignOut = () =>
  openDialog({
    title: translate('account_sign_out_question'),
    buttons: [
      { text: translate('lang_Cancel'), kind: 'cancel' },
      { text: translate('account_sign_out'), onPress: () => void UserStore.logout() },
    ],
  })

/** The last tab: all that is the user's own, and the company's. */
export default observer(function MeScreen({ navigation }: ScreenProps) {
  const { isLogin, userInformation } = UserStore
  // Stays `undefined` while the list does not hold the current language; the row below is then
  // drawn without a value.
  const language = HomeStore.languageList.find(({ dicKey }) => dicKey === getLanguage())

  // A review by the operator, or a link in an e-mail, may have changed the record meanwhile.
  useEffect(() => {
    // The screen can gain focus while another tab is chosen, so the tab is checked here for both
    // triggers.
    const load = () => {
      if (HomeTabbar.selectedTab === HomeTabArray.accountTab) void UserStore.getUserInformation()
    }
    // Two triggers are needed: switching tabs changes `selectedTab`, while coming back from a
    // pushed screen leaves it as it was and only gives focus. A reaction otherwise waits for a
    // change, so `fireImmediately` covers a page that is mounted with its tab already chosen.
    const stops = [
      reaction(() => HomeTabbar.selectedTab, load, { fireImmediately: true }),
      navigation.addListener('focus', load),
    ]
    // Both the reaction and the listener hand back a function that ends them. Left running, they
    // would go on fetching after the page is gone, and twice over once `navigation` changes.
    return () => {
      for (const stop of stops) stop()
    }
  }, [navigation])

  // Keying the scroll view by user id builds it anew when another user signs in or out, so neither
  // the scroll position nor the state of the cards inside carries over. The groups of `ownEntries`
  // are keyed by their first title, which must therefore differ between groups.
  return (
    <View style={styles.screen}>
      <MeHeader navigation={navigation} />
      <ScrollView key={userInformation.userId} contentContainerStyle={styles.content}>
        {NoCompanyInfo() && (
          <Section>
            <FieldRow
              value={translate('account_join_company')}
              onPress={() => navigation.navigate('linkCompany')}
            />
          </Section>
        )}
        {!isChinaChannel() && <CreditCard navigation={navigation} />}
        <OrderHistory navigation={navigation} />
        <ToolsBar navigation={navigation} />
        <EntryRows title={userInformation.companyName} entries={companyEntries()} />
        {ownEntries().map((entries) => (
          <EntryRows key={entries[0]?.title} entries={entries} />
        ))}
        <Section>
          <FieldRow
            label={translate('COMuage')}
            layout="beside"
            frame="line"
            value={language?.display}
            onPress={() => navigation.navigate('LanguageScreen')}
          />
          <FieldRow
            label={translate('ME_supply_currency')}
            layout="beside"
            frame="line"
            value={getCurrency()}
            onPress={() => navigation.navigate('CurrencyScreen')}
          />
          <FieldRow value={translate('lang_Rating')} onPress={() => navigation.navigate('RatingWebTab')} />
        </Section>
        {isLogin && (
          <Button theme="SECONDARY_BUTTON" title={translate('account_sign_out')} onPress={askToSignOut} />
        )}
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  content: { padding: AppDimens.space_small, gap: AppDimens.space_small },
})
