import { observer } from 'mobx-react-lite'
import { Stars } from '@/components/display/Stars'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { openFile } from '@/kit/files/files'
import { phoneRow } from '@/kit/record/InfoRows'
import { PartyCard } from '@/kit/record/PartyCard'
import { PortAgencyApi } from '../PortAgencyApi'
import type { AccountRecord } from '../records'

async function download({ id }: AccountRecord, isFinal: boolean) {
  const { downloadFdaQuotation, downloadQuotation } = PortAgencyApi
  const answer = await (isFinal ? downloadFdaQuotation : downloadQuotation)(id)
  if (isDone(answer) && answer.data) openFile({ url: answer.data, type: 'application/pdf' })
}

/** Whose account it is, how the owner reaches them, and the account as a document. */
export const AgencyCard = observer(function AgencyCard({
  account,
  isFinal,
}: {
  account: AccountRecord
  isFinal: boolean
}) {
  const { id: supplyId, companyName, companyLogoUrl, reviewRating = 4.5, details } = account
  const { contactName, contactEmail, contactNo, contactNoCountry, remarks } = details
  return (
    <PartyCard
      logo={companyLogoUrl}
      name={companyName}
      under={<Stars value={reviewRating} size={14} />}
      onChat={() => NavigationService.navigate('PANegotiateScreen', { supplyId })}
      rows={[
        contactName && { leftText: translate('common_contact_person'), rightText: contactName },
        contactEmail && { leftText: translate('lang_Email_box'), rightText: contactEmail },
        contactNo && phoneRow(translate('lang_contact_no'), contactNo, contactNoCountry),
        remarks && { leftText: translate('lang_remarks'), rightText: remarks },
      ]}
      actions={[
        {
          title: translate(isFinal ? 'PA_Download_FDA_details' : 'PA_Download_PDA_details'),
          onPress: () => download(account, isFinal),
        },
      ]}
    />
  )
})
