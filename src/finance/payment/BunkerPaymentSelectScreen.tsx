/*
 * Shows what is to be paid, lets the user choose a method and agree to the terms, and starts the
 * payment. The choice store holds what is chosen and the totals, and Paying wraps it to talk to
 * the server. A press on the footer goes to Paying, whose outcome decides whether the page stays,
 * tells of another total, or gives way to the paid page.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { onBackKey } from '@/platform/backKey'
import type { Payment } from '@/rfq'
import { PAYMENT_SUCCESS } from '../code/moneyAction'
import { Note } from '../Note'
import { TermsLine } from '../TermsLine'
import { AmountsToPay } from './AmountsToPay'
import { Paying } from './Paying'
import { PaymentMethodList } from './PaymentMethodList'
import { PaymentSelectStore } from './PaymentSelectStore'
import { paidTitle, tellOtherTotal } from './paidPage'
import { ServiceCharge } from './ServiceCharge'

/** Every business has its orders paid here. */
export default observer(function BunkerPaymentSelectScreen({ navigation, route }: ScreenProps<Payment>) {
  const payment = route.params
  const paying = useWritten(() => new Paying(new PaymentSelectStore(payment)))
  const { choice } = paying
  // A credit line may have been opened or raised meanwhile.
  useRefresh(choice.loadPayMethods, onOpen, onReturn(navigation))
  // Not repeated on return: pay reads the record again before it sends anything, and stops when
  // the share has changed.
  useRefresh(paying.loadFee, onOpen)

  const { goBackCallBack } = payment
  const leave = goBackCallBack ?? navigation.goBack
  useEffect(() => {
    // Without a callback of its own the page leaves the back key alone.
    if (!goBackCallBack) return
    return onBackKey(() => {
      // The listener stays while other pages lie above this one. Returning false there leaves the
      // key to them, and the callback runs only when this page is in front.
      const isShown = navigation.isFocused()
      if (isShown) goBackCallBack()
      return isShown
    })
  }, [navigation, goBackCallBack])

  const pay = async () => {
    const outcome = await paying.pay(navigation)
    // Payment by credit also ends here, even when it succeeds: its callbacks in Paying show the
    // paid page.
    if (outcome === 'open') return
    // The new total has been set by then, as Paying stores it just before it returns this outcome.
    if (outcome === 'otherTotal') return tellOtherTotal(paying.newTotal, leave)
    DeviceEvents.publish(PAYMENT_SUCCESS)
    // Read before showPaid, which puts another page in place of this one and could change the
    // answer.
    const isHere = navigation.isFocused()
    paying.showPaid(navigation)
    // Whoever has left meanwhile is told where they are now.
    if (!isHere) Toast.success(paidTitle(choice), Toast.LONG)
  }

  // While an answer is missing the button asks what became of the last payment, so it works even
  // with nothing valid chosen. Paying checks the choice itself before it sends a new payment.
  const { isUnclear } = paying
  return (
    <RecordPage
      title={translate('BU_Payment_Method')}
      navigation={navigation}
      onLeftPress={goBackCallBack}
      store={choice.methods}
      onRefresh={choice.methods.reload}
      check={choice.check}
      foot={
        <>
          <ServiceCharge share={choice.markupRate} amount={money(choice.serviceFee, choice.moneySelect)} />
          <TermsLine
            checked={choice.termsHasChecked}
            onPress={choice.toggleTermsHasChecked}
            before={phrase(translate('BU_Agree'), '')}
            link={translate('rfq_common_TAndC')}
          />
          <PriceFooterBar
            titles={[translate(isUnclear ? 'finance_check' : 'BU_Proceed_pay')]}
            amountName={translate('lang_Total_Amount')}
            amountValue={choice.total}
            currency={choice.moneySelect}
            disabled={!isUnclear && !choice.getIsValid}
            whyNot={choice.check.passes}
            footerButtonClick={pay}
          />
        </>
      }
    >
      {isUnclear && <Note text={translate('finance_unclear')} />}
      <AmountsToPay choice={choice} />
      <Spot at="method">
        <Section title={translate('BU_select_payment')}>
          <PaymentMethodList choice={choice} navigation={navigation} />
        </Section>
      </Spot>
    </RecordPage>
  )
})
