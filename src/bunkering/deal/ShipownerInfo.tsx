import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import type { ContactRecord } from '@/kit/form/Contact'
import { Section } from '@/kit/page/Section'
import { ChatButton } from '@/kit/record/ChatButton'
import { InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { type DealRecord, openDealChat } from './openDealChat'

/** The buyer's company, and who can be reached there. */
export const ShipownerInfo = observer(function ShipownerInfo({
  contact,
  chat,
}: {
  contact: Partial<ContactRecord>
  /** For the other side: the record that names the chat with the buyer. */
  chat?: DealRecord
}) {
  const { companyName, contactName, contactEmail, contactNo, contactNoCountry } = contact
  return (
    <Section
      title={translate('BU_Shipowner_Info')}
      end={chat?.buyerChatId && <ChatButton onPress={() => openDealChat(chat)} />}
      padded
    >
      <InfoRows
        rows={[
          { leftText: translate('lang_CompanyName'), rightText: companyName },
          { leftText: translate('common_contact_person'), rightText: contactName },
          { leftText: translate('lang_Email_box'), rightText: contactEmail },
          contactNo && phoneRow(translate('common_phone_no'), contactNo, contactNoCountry),
        ]}
      />
    </Section>
  )
})
