import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { NoCompanyInfo, UserPhoto, UserStore } from '@/account'
import { Button } from '@/components/buttons/Button'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { openDialog } from '@/components/overlay/Dialog'
import { getCurrency } from '@/core/currency/currency'
import { getLanguage } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { HomeTabArray, HomeTabbar } from '@/core/status/tabs'
import { PAYMENT_TYPE, routeCredit } from '@/finance'
import { HomeStore } from '@/home'
import { translate } from '@/i18n/translate'
import { MyOrders } from './MyOrders'

const askToSignOut = () =>
  openDialog({
    title: translate('account_sign_out_question'),
    buttons: [
      { text: translate('lang_Cancel'), kind: 'cancel' },
      { text: translate('account_sign_out'), onPress: () => void UserStore.logout() },
    ],
  })

/** The last tab: who is signed in, and in which language and currency the application answers. */
export default observer(function MeScreen({ navigation }: ScreenProps) {
  const { isLogin, userInformation } = UserStore
  const language = HomeStore.languageList.find(({ dicKey }) => dicKey === getLanguage())

  // A review by the operator, or a link in an e-mail, may have changed the record meanwhile.
  useEffect(() => {
    const load = () => {
      if (HomeTabbar.selectedTab === HomeTabArray.accountTab) void UserStore.getUserInformation()
    }
    const stops = [
      reaction(() => HomeTabbar.selectedTab, load, { fireImmediately: true }),
      navigation.addListener('focus', load),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [navigation])

  return (
    <View style={styles.screen}>
      <HeaderBar title={translate('lang_me')} hideLeft />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <FieldRow
            icon={<UserPhoto />}
            frame={NoCompanyInfo() ? 'line' : 'none'}
            value={isLogin ? userInformation.userName : translate('SignIn')}
            onPress={() => navigation.navigate(isLogin ? 'MyProfileScreen' : 'login')}
          />
          {NoCompanyInfo() && (
            <FieldRow
              value={translate('account_join_company')}
              onPress={() => navigation.navigate('linkCompany')}
            />
          )}
        </View>
        {isLogin && <MyOrders />}
        {isLogin && !NoCompanyInfo() && (
          <View style={styles.card}>
            <FieldRow
              frame="line"
              value={translate('lang_cash_account')}
              onPress={() => navigation.navigate('CreditSystemScreen', { type: PAYMENT_TYPE.cashAccount })}
            />
            <FieldRow value={translate('CD_my_ledra')} onPress={() => void routeCredit()} />
          </View>
        )}
        <View style={styles.card}>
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
            value={getCurrency()}
            onPress={() => navigation.navigate('CurrencyScreen')}
          />
        </View>
        <View style={styles.card}>
          <FieldRow value={translate('lang_Rating')} onPress={() => navigation.navigate('RatingWebTab')} />
        </View>
        {isLogin && (
          <Button theme="SECONDARY_BUTTON" title={translate('account_sign_out')} onPress={askToSignOut} />
        )}
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  content: { padding: 12, gap: 12 },
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: AppColors.white },
})
