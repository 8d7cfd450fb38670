/*
 * Shows a port and a period as two boxes and lets the user change either. The row keeps no state
 * of its own: values come in with filter, a picker or a calendar sheet yields a choice, and
 * onFilter hands a new filter to the parent, which has to pass it back before the row shows it.
 * isAhead decides the label, how the calendar's period becomes a span, and whether the port can be
 * cleared.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_DATE_V3, format } from '@/common/dates'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { CalendarsList } from '@/components/charts/CalendarsList'
import { spanOf } from '@/components/charts/period'
import { FlagView } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openSheet } from '@/components/overlay/Sheet'
import { openPortPicker } from '@/components/select/PortPickerModal'
import { translate } from '@/i18n/translate'
import { placeName } from '../places/names'
import { type CallsFilter, spanAhead } from './callsFilter'

interface CallsFilterRowProps {
  filter: CallsFilter
  /** Calls that are expected, always at one port. */
  isAhead?: boolean
  /**
   * Gets what the filter is to be, not just what changed. After a clear, that is the two dates and
   * nothing else.
   */
  onFilter(filter: CallsFilter): void
}

/** At which port, and when: which calls are shown. */
export const CallsFilterRow = observer(function CallsFilterRow({
  filter,
  isAhead,
  onFilter,
}: CallsFilterRowProps) {
  const { port, startDate, endDate } = filter
  const choosePort = async () => {
    const chosen = await openPortPicker({ port })
    // A picker that yields no port leaves the filter as it was, and the parent is not called.
    if (chosen) onFilter({ ...filter, port: chosen })
  }
  const time = translate(isAhead ? 'TL_PortCalls_ETA' : 'TL_PortCalls_ATA')
  const choosePeriod = () =>
    openSheet(
      (close) => (
        <CalendarsList
          isAhead={isAhead}
          period={{ startDate, endDate }}
          onChoose={(period) => {
            close()
            // The span is spread last, so its fields replace those of the old filter while the
            // port stays.
            onFilter({ ...filter, ...(isAhead ? spanAhead : spanOf)(period) })
          }}
        />
      ),
      { title: time, top: 80 },
    )
  // The cross needs a chosen port and is left out with isAhead, since expected calls cannot do
  // without one; an arrow takes its place. Clearing passes on the two dates alone, so whatever
  // else the filter holds goes with the port.
  return (
    <View style={styles.row}>
      <View style={styles.column}>
        <Text style={textSmallGrey}>{translate('TL_PortCalls_Port')}</Text>
        <Touchable style={styles.box} onPress={() => void choosePort()}>
          {port && <FlagView code={port.countryCode} style={styles.flag} />}
          <Text numberOfLines={2} style={styles.text}>
            {port ? placeName(port) : translate('TL_PortCalls_Select_a_port')}
          </Text>
          {port && !isAhead ? (
            <ImageButton
              icon={images.icon.close_gw}
              accessibilityLabel={translate('CW_filter_clear')}
              imageStyle={styles.clear}
              onPress={() => onFilter({ startDate, endDate })}
            />
          ) : (
            <Picture source={images.icon.arrow_down_grey} size={16} />
          )}
        </Touchable>
      </View>
      <View style={styles.period}>
        <Text style={textSmallGrey}>{time}</Text>
        <Touchable style={styles.box} onPress={choosePeriod}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
            {[startDate, endDate].map((date) => format(date, DISPLAY_DATE_V3)).join(' ~ ')}
          </Text>
          <Picture source={images.icon.arrow_down_grey} size={16} />
        </Touchable>
      </View>
    </View>
  )
})

/**
 * The boxes share the width that the gap leaves at 5 to 8: of 325 points the port gets 125 and the
 * period 200. The dates have to fit on one line and shrink if need be, while a port name may take
 * two.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppDimens.space_min, paddingBottom: AppDimens.space_min },
  column: { flex: 5, gap: AppDimens.space_4 },
  period: { flex: 8, gap: AppDimens.space_4 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_4,
    minHeight: 40,
    paddingHorizontal: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.radius,
  },
  flag: { width: 16, height: 12 },
  text: { ...textSmallBlack, flex: 1 },
  clear: { width: 14, height: 14 },
})
