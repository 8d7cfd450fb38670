import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalWhite, textSmallWhite } from '@/components/look/CommonStyles'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { sum } from '@/kit/prices/money'
import { LedraStore } from '../line/LedraStore'
import { SeaCard } from '../line/SeaCard'

/** How much of its credit the company has used. */
export const CreditSummary = observer(function CreditSummary() {
  const { creditData, hasCreditAccount } = LedraStore
  const { creditLimit, tempCreditLimit, totalUsedCredit = 0 } = creditData
  const total = sum([creditLimit, tempCreditLimit])
  const used = total > 0 ? Math.min(MyParseFloat(totalUsedCredit) / total, 1) : 0
  return (
    <SeaCard>
      <Text style={textNormalWhite}>{currentUser.userInformation.companyName}</Text>
      {hasCreditAccount && (
        <>
          <Text style={textSmallWhite}>{translate('ME_mybusiness_Userd_Credit_title')}</Text>
          <Text style={styles.used}>{formatCurrency(totalUsedCredit)}</Text>
          <View style={styles.bar}>
            <View style={[styles.share, { width: `${100 * used}%` }]} />
          </View>
          <Text style={textSmallWhite}>
            {translate('ME_mybusiness_Credit_Total_title') + formatCurrency(total)}
          </Text>
        </>
      )}
    </SeaCard>
  )
})

const styles = StyleSheet.create({
  used: {
    fontSize: AppDimens.font_size_huge,
    fontWeight: AppDimens.weight_700,
    color: AppColors.white,
  },
  bar: { overflow: 'hidden', height: 6, borderRadius: 3, backgroundColor: AppColors.whiteAlpha },
  share: { height: '100%', borderRadius: 3, backgroundColor: AppColors.brightBlue },
})
