import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { emailRow, phoneRow } from '@/kit/record/InfoRows'
import { PartyCard } from '@/kit/record/PartyCard'
import { openCallChat } from '../openCallChat'
import type { CallRecord } from '../records'

/** Who has asked for the port call, and how an agency reaches them. */
export const OwnerCard = observer(function OwnerCard({ call }: { call: CallRecord }) {
  const { companyName, companyLogoUrl, details } = call
  const { contactCompanyName, contactName, contactEmail, contactNo, contactNoCountry } = details
  return (
    <PartyCard
      title={translate('common_shipowner_info')}
      logo={companyLogoUrl}
      name={companyName}
      rows={[
        // For whom the account is, where the owner has named another one.
        contactCompanyName &&
          contactCompanyName !== companyName && {
            leftText: translate('lang_CompanyName'),
            rightText: contactCompanyName,
          },
        { leftText: translate('common_contact_person'), rightText: contactName },
        contactEmail && emailRow(translate('lang_Email_box'), contactEmail),
        contactNo && phoneRow(translate('lang_contact_no'), contactNo, contactNoCountry),
      ]}
      onChat={() => openCallChat(call)}
    />
  )
})
