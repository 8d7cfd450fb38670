/*
 * Shows the other party of an account with its rating and contact details, and opens the chat
 * about that account. A row whose value is empty comes out as a falsy entry in the list instead of
 * a row with a bare label.
 */
import { observer } from 'mobx-react-lite'
import { Stars } from '@/components/display/Stars'
import { translate } from '@/i18n/translate'
import { emailRow, phoneRow } from '@/kit/record/InfoRows'
import { PartyCard } from '@/kit/record/PartyCard'
import { openCallChat } from '../openCallChat'
import type { AccountRecord } from '../records'

/** Whose account it is, and how the owner reaches them. */
export const AgencyCard = observer(function AgencyCard({ account }: { account: AccountRecord }) {
  // The 4.5 stands in only for a rating that is undefined. A rating of 0 is passed on to the stars
  // as 0.
  const { companyName, companyLogoUrl, reviewRating = 4.5, details } = account
  const { contactName, contactEmail, contactNo, contactNoCountry, remarks } = details
  return (
    <PartyCard
      logo={companyLogoUrl}
      name={companyName}
      under={<Stars value={reviewRating} size={14} />}
      onChat={() => openCallChat({ ...account, quotationId: account.id })}
      rows={[
        contactName && { leftText: translate('common_contact_person'), rightText: contactName },
        contactEmail && emailRow(translate('lang_Email_box'), contactEmail),
        contactNo && phoneRow(translate('lang_contact_no'), contactNo, contactNoCountry),
        remarks && { leftText: translate('lang_remarks'), rightText: remarks },
      ]}
    />
  )
})
