import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { EMPTY_PLACEHOLDER, isEmpty } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalWhite, textSmallWhite } from '@/components/look/CommonStyles'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { sum } from '@/kit/prices/money'
import { LedraStore } from './LedraStore'
import { SeaCard } from './SeaCard'

/** What the platform lends a company at most. */
const MOST = 5_000_000
/** Of the foot: the card is as high with an account as without. */
const TWO_LINES = 36

/** The credit line of the user's company at a glance, and the way into it; for who has none, what it could be. */
export const CreditCard = observer(function CreditCard({ navigation }: { navigation: ScreenNavigation }) {
  const { status, creditData, refresh, routeCredit } = LedraStore
  const hasCompany = currentUser.isLogin && Boolean(currentUser.userInformation.companyId)
  const isOffered = !hasCompany || status === 'NotOpen'
  const { fontScale } = useWindowDimensions()
  const load = () => {
    if (currentUser.isLogin && currentUser.userInformation.companyId) void refresh()
  }
  useRefresh(load, onOpen, onReturn(navigation), onSignIn, onReconnect)
  const { availableBalance, totalUsedCredit, creditLimit, tempCreditLimit } = creditData
  const known = (amount?: number) => (isEmpty(creditData) ? EMPTY_PLACEHOLDER : formatCurrency(amount))
  return (
    <Touchable onPress={() => (currentUser.isLogin ? void routeCredit() : navigation.navigate('login'))}>
      <SeaCard>
        <Text style={textNormalWhite}>
          {translate(
            isOffered ? 'ME_mybusiness_Credit_Line_Up_to_title' : 'ME_mybusiness_Credit_Balance_title',
          )}
        </Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.figure}>
          {isOffered ? formatCurrency(MOST, 0) : known(availableBalance)}
        </Text>
        <View style={[styles.foot, { minHeight: TWO_LINES * fontScale }]}>
          {isOffered ? (
            <>
              <Text style={[textSmallWhite, styles.promise]}>
                {translate('ME_mybusiness_Credit_bottom_subInfo')}
              </Text>
              <Text style={styles.activate}>{translate('ME_mybusiness_Credit_Activate_Now_btn')}</Text>
            </>
          ) : (
            <>
              <Text style={textSmallWhite}>
                {labelled(translate('ME_mybusiness_Userd_Credit_title'), known(totalUsedCredit))}
              </Text>
              <Text style={textSmallWhite}>
                {translate('ME_mybusiness_Credit_Total_title') + known(sum([creditLimit, tempCreditLimit]))}
              </Text>
            </>
          )}
        </View>
      </SeaCard>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  figure: { fontSize: AppDimens.font_size_huge, fontWeight: AppDimens.weight_700, color: AppColors.white },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_4,
  },
  promise: { flex: 1 },
  activate: {
    overflow: 'hidden',
    paddingVertical: AppDimens.space_6,
    paddingHorizontal: AppDimens.space_small,
    borderRadius: 16,
    fontSize: AppDimens.font_size_small,
    fontWeight: AppDimens.weight_600,
    color: AppColors.baseColor,
    backgroundColor: AppColors.white,
  },
})
