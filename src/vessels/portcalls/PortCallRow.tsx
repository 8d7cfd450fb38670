/*
 * Draws one call as a row with an anchor on a vertical line and the port, the stay and both times
 * beside it. Rows that follow each other without a gap join their lines into one track, which the
 * parent ends by telling which row is first and which is last.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { UTCOffsetStore } from '../ais/UTCOffsetStore'
import type { PortCall } from '../records'
import { DaysBadge } from './DaysBadge'

interface PortCallRowProps {
  call: PortCall
  /**
   * Hides the line above the anchor. A single call is both first and last and shows the anchor
   * alone.
   */
  isFirst?: boolean
  isLast?: boolean
}

/**
 * A hidden line turns transparent but keeps its room, so the anchor sits at the same height in
 * every row.
 */
const Line = ({ hidden }: { hidden?: boolean }) => <View style={[styles.line, hidden && styles.hidden]} />

/** A call at a port, on the line of all calls. */
export const PortCallRow = observer(function PortCallRow({ call, isFirst, isLast }: PortCallRowProps) {
  // A call without a stay counts as 0 days, which shows no badge.
  const { portName = '', portCountry, timeInPortDay = 0, ata, atd } = call
  // Called without its store as `this`, so getUTCTime has to stay bound or do without it.
  const { getUTCTime } = UTCOffsetStore
  // The country is chosen with a ternary: with &&, an empty string would itself be rendered, and
  // React Native allows no bare text outside a Text.
  return (
    <View style={styles.row}>
      <View style={styles.track}>
        <View style={styles.above}>
          <Line hidden={isFirst} />
        </View>
        <Picture source={images.icon.anchor} size={16} tintColor={AppColors.grey5} />
        <Line hidden={isLast} />
      </View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.name}>
            {portName}
          </Text>
          {timeInPortDay !== 0 && (
            <DaysBadge label={translate('TL_PortCalls_Time_in_port')} days={timeInPortDay} />
          )}
        </View>
        {portCountry ? (
          <Text numberOfLines={1} style={textSmallGrey}>
            {portCountry}
          </Text>
        ) : null}
        <Text style={styles.time}>{labelled(translate('TL_PortCalls_ATA'), getUTCTime(ata))}</Text>
        <Text style={styles.time}>{labelled(translate('TL_PortCalls_ATD'), getUTCTime(atd))}</Text>
      </View>
    </View>
  )
})

/**
 * The upper line has a fixed height and the lower one fills what is left. The vertical padding
 * belongs to the texts and not to the row; as a margin between rows it would tear the track apart.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppDimens.space_small },
  track: { width: 16, alignItems: 'center' },
  above: { height: AppDimens.space_small },
  line: { flex: 1, width: 1, backgroundColor: AppColors.border },
  hidden: { backgroundColor: AppColors.transparent },
  texts: { flex: 1, gap: AppDimens.space_2, paddingVertical: AppDimens.space_least },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  name: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  time: textSmallBlack,
})
