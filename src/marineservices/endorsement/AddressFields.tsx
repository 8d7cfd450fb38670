import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { PanamaFormStore } from './PanamaFormStore'
import { mailingOf, mailingTypes } from './tables'

/** Where the endorsements go, how, and where the bill does. */
export const AddressFields = observer(function AddressFields({ form }: { form: PanamaFormStore }) {
  const { mailingAddress, mailingType, sameAddress, billingAddress } = form
  return (
    <Section>
      <Spot at="mailing">
        <RemarksBox
          isRequired
          title={translate('MS_Mailing_Adderss')}
          placeholder={translate('MS_For_address')}
          value={mailingAddress}
          onChangeText={form.setMailingAddress}
        />
      </Spot>
      <View role="radiogroup" style={styles.mailings}>
        {mailingTypes.map(({ value, title, text }) => (
          <CheckBox
            key={value}
            kind="radio"
            atEnd
            checked={value === mailingOf(mailingType).value}
            accessibilityLabel={translate(title)}
            style={styles.mailing}
            onPress={() => form.setMailingType(value)}
          >
            <View style={styles.texts}>
              <Text style={textNormalBlack}>{translate(title)}</Text>
              {text ? <Text style={textSmallGrey}>{translate(text)}</Text> : null}
            </View>
          </CheckBox>
        ))}
      </View>
      <CheckBox
        checked={sameAddress}
        label={translate('MS_Billing_address_same')}
        style={styles.same}
        onPress={form.toggleSameAddress}
      />
      {!sameAddress && (
        <Spot at="billing">
          <RemarksBox
            isRequired
            title={translate('MS_Billing_address')}
            placeholder={translate('MS_Billing_address')}
            value={billingAddress}
            onChangeText={form.setBillingAddress}
          />
        </Spot>
      )}
    </Section>
  )
})

const styles = StyleSheet.create({
  mailings: {
    marginHorizontal: AppDimens.margin,
    paddingHorizontal: AppDimens.space_small,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  mailing: { minHeight: 48, paddingVertical: AppDimens.space_min },
  texts: { flex: 1, gap: AppDimens.space_2 },
  same: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
})
