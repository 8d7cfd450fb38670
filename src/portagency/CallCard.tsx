/*
 * Draws one port call as a list card, with its status tag, its main facts and its buttons. Both
 * the tag and the card first check that the status is one of the keys of STATUS, and draw nothing
 * for another. The row decides which times appear, while the caller adds amounts, further actions
 * and tags of its own. The status tag is exported, so that other pages name a status in the same
 * words.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import type { Actions } from '@/components/buttons/ActionBar'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { StatusTag, type StatusTagProps } from '@/kit/record/StatusTag'
import { hasFinal } from './callStage'
import { openCallChat } from './openCallChat'
import type { CallRow, CallStatus } from './records'

/** The same words for both sides. */
const STATUS: Record<CallStatus, { text: string; state?: StatusTagProps['state'] }> = {
  O: { text: 'PA_Open' },
  A: { text: 'lang_In_Progress' },
  V: { text: 'PA_Delivered_Orders' },
  Z: { text: 'lang_Completed', state: 'done' },
  E: { text: 'lang_Expired', state: 'over' },
  X: { text: 'lang_Closed', state: 'over' },
}

/** Servers may know more of them than this application. */
const isKnown = (status: CallStatus) => status in STATUS
/**
 * These calls no longer show the tag for something new, even when the row still has statusAck set.
 */
const isOver = (status: CallStatus) => status === 'E' || status === 'X'

interface CallStatusTagProps {
  status: CallStatus
  /** What it waits for, where that says more: a key. */
  waits?: string
}

export const CallStatusTag = observer(function CallStatusTag({ status, waits }: CallStatusTagProps) {
  // This has to stand before the lookup: an unknown status would give undefined, and taking text
  // and state from that throws.
  if (!isKnown(status)) return null
  const { text, state } = STATUS[status]
  // A waits key replaces both the words and the state. Status Z alone gives lang_Completed with
  // the state done; with a waits key it shows that key's text and no state.
  return <StatusTag text={translate(waits ?? text)} state={waits ? undefined : state} />
})

interface CallCardProps {
  row: CallRow
  /** Its tab does not say it. */
  namesStatus?: boolean
  /** What it waits for. */
  tag?: StatusTagProps
  /**
   * False and undefined are allowed so that a caller can write a condition in place, as the card
   * does with its own rows.
   */
  amounts: readonly (DetailRow | false | undefined)[]
  unread?: number
  canChat?: boolean
  actions?: Actions
  onPress?(): void
}

/** A port call in the list of either side. */
export const CallCard = observer(function CallCard({
  row,
  namesStatus,
  tag,
  amounts,
  unread,
  canChat,
  actions = [],
  onPress,
}: CallCardProps) {
  const { status, companyName, eta, ata, atd } = row
  // An unknown status hides the whole card, so a list can hold more rows than it shows.
  if (!isKnown(status)) return null
  // Chooses between the expected and the actual times: ETA alone while this is false, ATA and ATD
  // once it is true.
  const isThere = hasFinal(row)
  // A missing time, or 0, is not formatted; the row is still handed on with its label and that
  // bare value.
  const time = (leftText: string, value?: number) => ({
    leftText: translate(leftText),
    rightText: value && format(value, DISPLAY_TIME_V1),
  })
  return (
    <RecordCard
      title={row.rfqNo}
      end={
        <View style={styles.tags}>
          {!isOver(status) && Boolean(row.statusAck) && (
            <StatusTag text={translate('lang_status_new')} isUrgent />
          )}
          {namesStatus && <CallStatusTag status={status} />}
          {tag && <StatusTag {...tag} />}
        </View>
      }
      onPress={onPress}
      actions={[
        canChat && { title: translate('lang_chat'), unread, onPress: () => openCallChat(row) },
        ...actions,
      ]}
    >
      <View>
        <InfoRows
          rows={[
            companyName && { leftText: translate('lang_CompanyName'), rightText: companyName },
            { leftText: translate('lang_VesselName'), rightText: row.vesselName },
            { leftText: translate('PA_Port_Of_Call'), rightText: row.portName },
            !isThere && time('PA_eta', eta),
            isThere && time('ATA', ata),
            isThere && time('ATD', atd),
            ...amounts,
          ]}
        />
      </View>
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    flexShrink: 1,
    justifyContent: 'flex-end',
    gap: AppDimens.space_4,
  },
})
