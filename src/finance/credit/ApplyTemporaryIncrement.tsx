import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Text } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { textNormalGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useAskToLeave } from '@/core/user/useAskToLeave'
import { translate } from '@/i18n/translate'
import { ActionBar, DealPage, Section } from '@/rfq'
import { BunkerPaymentApplyStore } from './BunkerPaymentApplyStore'
import { CreditTermsLine } from './CreditTermsLine'

/** For an order that the credit line does not cover. */
export default observer(function ApplyTemporaryIncrement({ navigation }: ScreenProps) {
  const [store] = useState(() => new BunkerPaymentApplyStore(navigation))
  useAskToLeave()
  return (
    <DealPage
      title={translate('CD_Request_Credit_Limit_Increase')}
      navigation={navigation}
      foot={
        <>
          <CreditTermsLine formStore={store} />
          <ActionBar
            actions={[
              { title: translate('BU_button_apply'), disabled: !store.isValid, onPress: store.onPress },
            ]}
          />
        </>
      }
    >
      <Section padded>
        <Text style={textNormalGrey}>{translate('CD_increase_breadcrumb_des')}</Text>
      </Section>
      <Section>
        <FieldRow
          label={`${translate('payment_creditApp_text')} ${translate('CD_payment_credit_overview_remain')}`}
          required
          placeholder={translate('CD_payment_credit_info')}
          input={{ value: store.feeAmount, decimals: 2, maxLength: 13, onChangeText: store.setFeeAmount }}
        />
      </Section>
    </DealPage>
  )
})
