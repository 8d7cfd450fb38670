import { observer } from 'mobx-react-lite'
import { bunkerStatus } from '@/common/orderWords'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { makeEnquiryValidity, makeQuotionValidity } from './BunkerCardHelpers'

export interface EnquiryStatusHeaderProps {
  rfqNo?: string
  status?: string
  /** Until when the enquiry holds; of an offer and of an unpaid order, until when the offer does. */
  validity?: number
  isOffer?: boolean
  rows: readonly (DetailRow | false)[]
  remarks?: string
  files?: readonly object[]
}

/** Heads the page of an enquiry, an offer or an order, for both sides. */
export const EnquiryStatusHeader = observer(function EnquiryStatusHeader({
  rfqNo,
  status = '',
  validity,
  isOffer,
  rows,
  remarks,
  files,
}: EnquiryStatusHeaderProps) {
  const makeValidity =
    status === 'U' || (isOffer && status === 'Q') ? makeQuotionValidity : makeEnquiryValidity
  const isOpen = ['O', 'Q', 'U'].includes(status)
  return (
    <Section
      title={rfqNo}
      end={<StatusTag text={translate(bunkerStatus(status))} isUrgent={status === 'U'} />}
      padded
    >
      <InfoRows
        rows={[
          isOpen && makeValidity(validity),
          ...rows,
          remarks && { leftText: translate('lang_remarks'), rightText: remarks },
        ]}
      />
      <DocumentListView store={{ documents: files }} preview />
    </Section>
  )
})
