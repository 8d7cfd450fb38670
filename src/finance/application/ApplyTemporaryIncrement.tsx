/*
 * Lets a buyer ask for temporary credit with one amount and a tick of the terms. The store holds
 * the amount and the tick, and both the terms line in the foot and the button work on that same
 * store. The button opens once `isValid` is set. On success the store itself goes back, through
 * the navigation that the screen lends it; after a refusal the screen stays as it was.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { Text } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { MOST_DIGITS } from '../amountIn'
import { CreditTermsLine } from '../credit/CreditTermsLine'
import { BunkerPaymentApplyStore } from './BunkerPaymentApplyStore'

/** For an order that the credit line does not cover. The payment goes on after it. */
export default observer(function ApplyTemporaryIncrement({ navigation }: ScreenProps) {
  const store = useWritten(() => new BunkerPaymentApplyStore())
  // `onPress` goes back through `navi` after the answer has come. If the screen has gone by then,
  // `navi` is undefined and the `goBack` is skipped, so another screen is not closed by mistake.
  useEffect(() => {
    store.navi = navigation
    return () => {
      store.navi = undefined
    }
  }, [store, navigation])
  return (
    <RecordPage
      title={translate('lang_temporarycredit')}
      navigation={navigation}
      foot={
        <>
          <CreditTermsLine formStore={store} />
          <BottomButtonBar
            title={translate('BU_button_apply')}
            disabled={!store.isValid}
            onPress={store.onPress}
          />
        </>
      }
    >
      <Text style={textSmallGrey}>{translate('CD_increase_breadcrumb_des')}</Text>
      <Section>
        <FieldRow
          required
          label={`${translate('CD_increase_detail2_tempor')} (${translate('lang_USD2')})`}
          placeholder={translate('payment_common_amount_cap')}
          input={{
            decimals: 2,
            maxLength: MOST_DIGITS,
            clear: true,
            value: store.feeAmount,
            onChangeText: store.setFeeAmount,
          }}
        />
      </Section>
    </RecordPage>
  )
})
