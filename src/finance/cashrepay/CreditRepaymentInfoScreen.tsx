import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Text } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'

const SAMPLES = {
  'APPROVED BALANCE': '1,000,000.00 USD',
  'CREDIT USED': '5,000.00 USD',
  REPAYMENT: '5,000.00 USD',
}

/** Introduces the repayment of the credit line, with sample figures. */
export default observer(function CreditRepaymentInfoScreen({ navigation }: ScreenProps) {
  const [texts, setTexts] = useState<Record<string, string>>(SAMPLES)
  return (
    <RecordPage
      title="Credit Repayment"
      navigation={navigation}
      foot={
        <BottomButtonBar
          title="Repayment"
          onPress={() => navigation.navigate('CreditRepaymentConfirmScreen')}
        />
      }
    >
      <Text style={textSmallGrey}>{translate('payment_creditRepayment_info1')}</Text>
      <Section>
        {Object.entries(texts).map(([label, value]) => (
          <FieldRow
            key={label}
            label={label}
            frame="line"
            placeholder="Account NO."
            input={{ value, onChangeText: (text) => setTexts({ ...texts, [label]: text }) }}
          />
        ))}
      </Section>
    </RecordPage>
  )
})
