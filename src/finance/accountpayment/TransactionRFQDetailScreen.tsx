import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { BottomButton } from '@/components/buttons/BottomButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { homeTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PAYMENT_PAGE_TYPE } from '@/core/api/rfqCodes'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { onPayment } from '../code/onPayment'
import { ServiceCharge } from '../payment/ServiceCharge'
import { AccountPayment } from './AccountPayment'
import { PaymentRows } from './PaymentRows'

export interface AccountPaymentParams {
  /** Of a quotation or an order. */
  id: string
  /** A `PAYMENT_PAGE_TYPE`; an order without one. */
  type?: number
}

/** What the button leads to: the code, or the way to more money. */
function nextStep({ paySuccess, balanceEnough, isCash }: AccountPayment) {
  if (paySuccess) return 'button_goBack'
  if (balanceEnough) return 'lang_Confirm'
  return isCash ? 'lang_Please_Top_up_Account' : 'CD_Request_Credit_Limit_Increase'
}

const Account = observer(function Account({ payment }: { payment: AccountPayment }) {
  return (
    <Section padded>
      <Text style={homeTitle}>
        {labelled(translate('ME_mybusiness_payment_method'))}
        {translate(payment.isCash ? 'lang_cash_account' : 'lang_credit_account')}
      </Text>
      <Text style={[textSmallGrey, styles.label]}>{translate('lang_Account_Balance').toUpperCase()}</Text>
      <View style={styles.balance}>
        <Text style={textNormalBlack}>{`${translate('lang_USD')} ${formatCurrency(payment.balance)}`}</Text>
      </View>
    </Section>
  )
})

/** Pays an accepted quotation or an order from one of the company's accounts. */
export default observer(function TransactionRFQDetailScreen({
  navigation,
  route,
}: ScreenProps<AccountPaymentParams>) {
  const { id, type = PAYMENT_PAGE_TYPE.ORDER } = route.params
  // Links bring it as a text.
  const [payment] = useState(() => new AccountPayment(id, Number(type)))
  // There may be more money now.
  useRefresh(() => payment.record.load(), onOpen, onReturn(navigation), onPayment)
  const press = () => (payment.paySuccess ? navigation.goBack() : payment.pay(navigation))
  return (
    <RecordPage
      title={translate('lang_Transaction_Details')}
      navigation={navigation}
      store={payment.record}
      foot={
        <>
          <ServiceCharge share={payment.markupRate} />
          <BottomButton title={translate(nextStep(payment))} onPress={press} />
        </>
      }
    >
      <Section padded>
        <PaymentRows rows={payment.list} />
        {payment.record.data?.remarks ? (
          <Text style={textSmallGrey}>{payment.record.data.remarks}</Text>
        ) : null}
      </Section>
      <Account payment={payment} />
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  label: { marginTop: AppDimens.space_small, marginBottom: AppDimens.space_4 },
  balance: {
    padding: AppDimens.space_small,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.background,
  },
})
