import { observer } from 'mobx-react-lite'
import type { TermsStore } from '@/account'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { useNothingLeft } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { PeriodRows } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import { PriceRangeSection } from '../forms/PriceRangeSection'
import type { Offer } from './Offer'
import { isClosed, openPosting, type PostingStore } from './postingForm'

interface OfferFieldsProps {
  offer: Offer
}

/** What the seller expects. */
export const PriceFields = observer(function PriceFields({
  offer,
  canNegotiate,
}: OfferFieldsProps & { canNegotiate?: boolean }) {
  return (
    <Spot at="price">
      <PriceRangeSection
        required
        range={offer.price}
        title={translate('SP_expected_selling')}
        canNegotiate={canNegotiate}
      />
    </Spot>
  )
})

/** When, and where. What is `required` cannot be folded away. */
export const DeliveryFields = observer(function DeliveryFields({
  offer,
  required,
}: OfferFieldsProps & { required?: boolean }) {
  const rows = (
    <Spot at="delivery">
      <PeriodRows
        beside
        required={required}
        labels={[translate('SP_eta_from'), translate('SP_eta_to')]}
        from={offer.from}
        to={offer.to}
        onFrom={offer.setFrom}
        onTo={offer.setTo}
      />
    </Spot>
  )
  if (required) return <Section title={translate('SP_estimated_delivery_date')}>{rows}</Section>
  return (
    <CollapsibleSection isForm title={translate('SP_estimated_Delivery')}>
      {rows}
      <FieldRow
        layout="above"
        label={translate('SP_preferred_delivery_area')}
        placeholder={translate('SP_please_enter_location')}
        input={{ value: offer.deliveryArea, onChangeText: offer.setDeliveryArea, maxLength: 100 }}
      />
    </CollapsibleSection>
  )
})

const CONTACT: ContactField[] = ['companyName', 'contactName', 'contactNo', 'contactEmail']

/** Who sells, and what else is to be said. */
export const SellerFields = observer(function SellerFields({ offer }: OfferFieldsProps) {
  return (
    <>
      <ContactBlock contact={offer.contact} rows={CONTACT} />
      <Section>
        <RemarksBox
          title={translate('lang_remarks')}
          placeholder={translate('SP_please_advise_any_other_special_requirements')}
          value={offer.remarks}
          onChangeText={offer.setRemarks}
        />
      </Section>
    </>
  )
})

/** Sends it. What the platform has checked meanwhile can only be looked at. */
export const OfferFoot = observer(function OfferFoot({
  form,
  terms,
  disabled,
  onSend,
}: {
  form: PostingStore
  terms: TermsStore
  disabled?: boolean
  onSend(): Promise<unknown>
}) {
  const isOver = isClosed(form)
  useNothingLeft(isOver)
  return isOver ? (
    <BottomButton title={translate('SP_ViewDetails_label')} onPress={() => openPosting(form)} />
  ) : (
    <BottomButtonBar
      title={translate('lang_submit')}
      disabled={disabled}
      whyNot={() => form.check.passes() && hasAgreed(terms)}
      onPress={onSend}
    />
  )
})
