/*
 * Lets a seller choose who delivers an order and, if it is the platform, asks for the packages,
 * the contact and the pickup address. The entries are not held here: the components read them from
 * the OrderOffer passed in and report back through its setters. As observers they draw again when
 * the offer changes, so picking a radio shows or hides the pickup fields at once.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { ContactBlock } from '@/kit/form/ContactBlock'
import { Pair } from '@/kit/form/Pair'
import { CountryRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { OrderOffer } from './OrderOffer'
import { PackageFields } from './PackageFields'

interface OfferProps {
  offer: OrderOffer
}

/** The platform needs to know what it fetches, and where. */
export const DeliveryChoice = observer(function DeliveryChoice({
  offer,
  isFree,
}: OfferProps & {
  /** The seller may deliver as well. */
  isFree: boolean
}) {
  // Both radios compare with the same flag, so they cannot be checked together. When isFree is
  // false the second is not drawn and the platform is the sole choice.
  const choice = (isByPlatform: boolean, label: string) => (
    <CheckBox
      kind="radio"
      label={translate(label)}
      checked={offer.isByPlatform === isByPlatform}
      style={styles.choice}
      onPress={() => offer.setByPlatform(isByPlatform)}
    />
  )
  return (
    <>
      <Section title={translate('createrfq_common_delivery_info')}>
        {choice(true, 'cartdetails_package_usehrbdeli')}
        {isFree && choice(false, 'cartdetails_package_arrangedel')}
      </Section>
      {offer.isByPlatform && (
        <>
          <PackageFields packages={offer.packages} />
          <ContactBlock
            title={translate('SS_co_pickup_from')}
            contact={offer.sender}
            rows={['contactName', 'contactNo', 'contactEmail']}
            required={['contactName', 'contactNo', 'contactEmail']}
          />
          <PickupAddress offer={offer} />
        </>
      )}
    </>
  )
})

/**
 * The country stands apart from the other fields: it is picked, not typed, comes from
 * offer.country and goes back through setCountry instead of setAddress.
 */
const PickupAddress = observer(function PickupAddress({ offer }: OfferProps) {
  // One key does three jobs: it names the Spot, picks the value and becomes the key of the change.
  // The keyof type makes the compiler refuse a field that the address does not have.
  const text = (field: keyof OrderOffer['address'], label: string, required = true) => (
    <Spot at={field}>
      <FieldRow
        layout="above"
        frame="line"
        required={required}
        label={label}
        placeholder={translate('HM_tool_valuator_form_enter')}
        input={{
          value: offer.address[field],
          // Typing Oslo under city hands over an object with city alone, so setAddress is told
          // about one field at a time.
          onChangeText: (typed) => offer.setAddress({ [field]: typed }),
        }}
      />
    </Spot>
  )
  return (
    <Section>
      {text('address', translate('lang_Address'))}
      {text('address2', `${translate('lang_Address')} 2`, false)}
      {text('address3', `${translate('lang_Address')} 3`, false)}
      <Pair>
        {text('city', translate('lang_city'))}
        {text('postCode', translate('lang_PostalCode'))}
      </Pair>
      <Pair>
        {text('state', translate('SS_cartdetails_step1_statename'), false)}
        <Spot at="country">
          <CountryRow
            required
            label={translate('lang_Country')}
            code={offer.country?.iso}
            onCountry={offer.setCountry}
          />
        </Spot>
      </Pair>
    </Section>
  )
})

const styles = StyleSheet.create({
  choice: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_small },
})
