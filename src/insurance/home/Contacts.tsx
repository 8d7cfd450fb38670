/*
 * Lists the ways to reach customer care, one row each. The hotline stands apart from the list
 * because it alone has a press handler, which starts a call.
 */
import { observer } from 'mobx-react-lite'
import { callPhone } from '@/common/phone'
import { FieldRow } from '@/components/inputs/FieldRow'
import { images } from '@/components/look/images'
import {
  CUSTOMER_CARE_EMAIL,
  CUSTOMER_CARE_MESSENGER,
  CUSTOMER_CARE_PHONE,
} from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'

const { hotline, email, whats_app, wechat } = images.insurance

/**
 * Two entries share one value, so the label is the key of a row. It is taken out before the rest
 * is spread, or the raw key would replace the translated label.
 */
const CONTACTS = [
  { label: 'Insurance_Email', icon: email, value: CUSTOMER_CARE_EMAIL },
  { label: 'Insurance_WhatsApp', icon: whats_app, value: CUSTOMER_CARE_MESSENGER },
  { label: 'Insurance_WeChat', icon: wechat, value: CUSTOMER_CARE_MESSENGER },
]

/** Other ways to the insurance desk. */
export const Contacts = observer(() => (
  <Section title={translate('lang_Contact_Us')}>
    <FieldRow
      layout="above"
      frame="line"
      icon={hotline}
      label={translate('Insurance_Hotline')}
      value={CUSTOMER_CARE_PHONE}
      onPress={() => callPhone(CUSTOMER_CARE_PHONE)}
    />
    {CONTACTS.map(({ label, ...row }) => (
      <FieldRow key={label} layout="above" frame="line" label={translate(label)} {...row} />
    ))}
  </Section>
))
