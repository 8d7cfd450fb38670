import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { NoResultView } from '@/components/page/EmptyView'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { nameOf } from '../accounts/AccountView'
import { paymentStore } from '../accounts/PaymentStore'
import { onPayment } from '../code/onPayment'

/** What the cash account holds of each currency. */
export default observer(function AllCurrenciesScreen({ navigation }: ScreenProps) {
  const { cash, cashAccount, getCashAccountData } = paymentStore
  useRefresh(getCashAccountData, onOpen, onReturn(navigation), onPayment)
  return (
    <RecordPage
      title={translate('payment_all_currencies_title')}
      navigation={navigation}
      store={cash}
      onRefresh={getCashAccountData}
    >
      {cashAccount.length === 0 && <NoResultView />}
      <Section>
        {cashAccount.map((figure, index) => (
          <View key={figure.currency} style={[styles.row, index > 0 && styles.line]}>
            <Text style={styles.name}>{nameOf(figure)}</Text>
            <Text style={[styles.name, styles.balance]}>{figure.Balances}</Text>
          </View>
        ))}
      </Section>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: AppDimens.space_small,
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 50,
    paddingHorizontal: AppDimens.margin,
  },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColors.line },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_700 },
  balance: { color: AppColors.green },
})
