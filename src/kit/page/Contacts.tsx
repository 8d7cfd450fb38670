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
import { copyValue } from '../record/copyValue'
import { Section } from './Section'

const { hotline, email, whats_app, wechat } = images.insurance

/** The ways to the operator's people. Some businesses have an address of their own. */
export const Contacts = observer(function Contacts({ address = CUSTOMER_CARE_EMAIL }: { address?: string }) {
  const rows = [
    { label: 'lang_Email', icon: email, value: address },
    { label: 'lang_WhatsApp', icon: whats_app, value: CUSTOMER_CARE_MESSENGER },
    { label: 'lang_WeChat', icon: wechat, value: CUSTOMER_CARE_MESSENGER },
  ]
  return (
    <Section title={translate('lang_Contact_Us')}>
      <FieldRow
        layout="above"
        frame="line"
        icon={hotline}
        label={translate('lang_Hotline')}
        value={CUSTOMER_CARE_PHONE}
        onPress={() => callPhone(CUSTOMER_CARE_PHONE)}
      />
      {rows.map(({ label, ...row }) => (
        <FieldRow
          key={label}
          layout="above"
          frame="line"
          label={translate(label)}
          end={images.shipSupply.contact_us_copy}
          onPress={() => void copyValue(row.value)}
          {...row}
        />
      ))}
    </Section>
  )
})
