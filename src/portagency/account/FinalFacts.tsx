/*
 * Lists the times of arrival and departure, the remarks of both sides and the documents, taking
 * them partly from the account and partly from its call.
 */
import { observer } from 'mobx-react-lite'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import type { CallAccount } from '../loadAccount'

/** What both sides have said of a call that is over, with the agency's papers. */
export const FinalFacts = observer(function FinalFacts({ call, account }: CallAccount) {
  // Without a list of documents, the view below still gets an empty array. ATA and ATD keep their
  // rows even when no time is there, while empty remarks lose theirs.
  const { ata, atd, paConfirmDeliveryRemark: remark, documents = [] } = account.details
  const { finalRemarks } = call.details
  return (
    <Section padded>
      <InfoRows
        rows={[
          { leftText: translate('ATA'), rightText: ata && format(ata, DISPLAY_TIME_V1) },
          { leftText: translate('ATD'), rightText: atd && format(atd, DISPLAY_TIME_V1) },
          remark && { leftText: translate('PA_agency_remarks'), rightText: remark },
          finalRemarks && { leftText: translate('PA_owner_remarks'), rightText: finalRemarks },
        ]}
      />
      <DocumentListView store={{ documents }} preview />
    </Section>
  )
})
