/*
 * Shows what the buyer has told about the vessel's call, the remarks and files sent along, and the
 * files that came with the quotation. Each part draws on the order's details alone and keeps no
 * state. What the kind of service asks for or leaves out comes from partsOf, so a new kind is
 * fitted in there and not by conditions here.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { portShown } from '../../service/servicePort'
import { OrderFiles } from './OrderFiles'
import { type OrderProps, partsOf } from './parts'

/** Where and when the vessel is served, as the buyer has said. */
export const CallInformation = observer(function CallInformation({ order }: OrderProps) {
  const { portName, vesselName, imo, mmsi, eta, portStayDays } = order.details.orderInfo
  // The stay is shown if either of its values is known or the service asks for the ETA, unless the
  // service leaves it out. With 3 days and no ETA both rows stand, the ETA one without a value.
  const { asks, callRows, leavesOut = [] } = partsOf(order)
  // Not all services ask when she comes.
  const hasStay = !leavesOut.includes('stay') && (Boolean(eta || portStayDays) || asks.includes('eta'))
  // A condition that fails puts false in the place of its row. With only one of the two vessel
  // numbers known, the filter keeps a stray slash from showing.
  return (
    <Section title={translate('MS_Vessel_Details')} padded>
      <InfoRows
        rows={[
          // A vessel in distress may be at sea.
          Boolean(portName) &&
            !leavesOut.includes('port') && {
              leftText: translate('lang_Port'),
              rightText: portShown(portName),
            },
          { leftText: translate('lang_VesselName'), rightText: vesselName },
          Boolean(vesselName) && {
            leftText: 'IMO / MMSI',
            rightText: [imo, mmsi].filter(Boolean).join(' / '),
          },
          hasStay && {
            leftText: translate('lang_ETA'),
            rightText: eta ? format(eta, DISPLAY_TIME_V1) : undefined,
          },
          hasStay && {
            leftText: translate('MS_duration_of_stay'),
            rightText: portStayDays
              ? `${portStayDays}${formFor(portStayDays, translate('lang_day'))}`
              : undefined,
          },
          ...(callRows?.(order) ?? []),
        ]}
      />
    </Section>
  )
})

/** What the buyer has written besides, and sent along. */
export const Remarks = observer(function Remarks({ order }: OrderProps) {
  const { attachments = [], orderInfo } = order.details
  const { remarks } = orderInfo
  // Both conditions end in false or null, never in 0 or an empty string: React Native fails on
  // bare text outside a Text. Remarks are left out where the parts say isInWords.
  return (
    <>
      {attachments.length > 0 && (
        <Section title={translate('lang_Attachment')} padded>
          <OrderFiles files={attachments} />
        </Section>
      )}
      {remarks && !partsOf(order).isInWords ? (
        <Section title={translate('lang_remarks')} padded>
          <Text style={styles.text}>{remarks}</Text>
        </Section>
      ) : null}
    </>
  )
})

/** What came with the offer: nobody accepts it unread. */
export const QuotationFiles = observer(function QuotationFiles({ order }: OrderProps) {
  const { quotationFiles = [] } = order.details
  // Without files there is no section at all, so no title stands over an empty space.
  if (!quotationFiles.length) return null
  return (
    <Section
      title={translate('CH_Attachment_order_details')}
      end={<Text style={textSmallGrey}>{translate('lang_Quotation')}</Text>}
      padded
    >
      <OrderFiles files={quotationFiles} />
    </Section>
  )
})

const styles = StyleSheet.create({ text: { ...textNormalBlack, lineHeight: 20 } })
