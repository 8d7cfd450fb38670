/*
 * Draws the cards of a ship's details: AIS report, particulars, valuation and weather. The first
 * two get plain records and turn them into rows of label and text. The other two get an object
 * that loads its data, show placeholders or blanks until there is some, and offer a retry when
 * loading failed. Small helpers decide which values count as unknown, and this differs by card: a
 * 0 in the AIS report is nothing, a 0 in the weather is a reading.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { Button } from '@/components/buttons/Button'
import { ListFailedFooter } from '@/components/lists/ListLoadingFooter'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { countryInWords } from '@/components/select/countryInWords'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { UTCOffsetStore } from '../ais/UTCOffsetStore'
import type { AISReport, Valuation, VesselRecord, Weather } from '../records'

/**
 * The number 0 counts as not reported and gives undefined, so a heading or course of 0 is not
 * shown as "0°".
 */
const degrees = (value?: number | string) => (value ? `${value}°` : undefined)
/**
 * Undefined and 0 are handed on as they are, without a unit.
 */
const tonnes = (value?: number) => value && `${formatCurrency(value, 0)} ${translate('lang_DWT_unit')}`

interface AISCardProps {
  ais?: AISReport
  /** When newer than the report. */
  hdg?: number | string
  cog?: number
  /** "12.5kn" in one place, "12.5 kn" in another. */
  blank?: string
}

/**
 * `hdg` and `cog` default to fields of `ais`, so `ais` must stay before them in the pattern. The
 * defaults step in only for undefined: a 0 that is passed in hides the course of the report.
 */
export const AISCard = observer(function AISCard({
  ais = {},
  hdg = ais.hdg,
  cog = ais.cog,
  blank = '',
}: AISCardProps) {
  // A speed of 0 leaves its row without text. The update time is read from `UTCOffsetStore` during
  // render, so it follows a change of the time zone.
  return (
    <Section padded title={translate('TL_AIS_Info')}>
      <InfoRows
        hiddenColon
        rows={[
          {
            leftText: translate('TL_Status'),
            rightText: ais.nav_status && transLanguageFromKeywork(ais.nav_status),
          },
          {
            leftText: translate('TL_Speed'),
            rightText: ais.sog ? `${ais.sog}${blank}${translate('TL_kn')}` : '',
          },
          { leftText: translate('TL_HDG'), rightText: degrees(hdg) },
          { leftText: translate('TL_COG'), rightText: degrees(cog) },
          { leftText: translate('TL_Draft'), rightText: ais.draught && `${ais.draught} m` },
          {
            leftText: translate('TL_Last_Update'),
            rightText: UTCOffsetStore.getUTCTime(ais.pos_update_time),
          },
          { leftText: translate('TL_AIS_Source'), rightText: ais.source },
        ]}
      />
    </Section>
  )
})

/**
 * One known side is enough for a text: 190, 32 and no depth read "190 x 32 x --m". With all three
 * missing or 0 the result is undefined instead of a row of dashes.
 */
function sizeOf({ length, breadth, depth }: VesselRecord) {
  const sides = [length, breadth, depth]
  return sides.some(Boolean) ? `${sides.map((side) => side || EMPTY_PLACEHOLDER).join(' x ')}m` : undefined
}

export const ParticularsCard = observer(function ParticularsCard({ vessel }: { vessel: VesselRecord }) {
  return (
    <Section padded title={translate('TL_Particulars')}>
      <InfoRows
        hiddenColon
        rows={[
          { leftText: 'IMO', rightText: vessel.imo },
          { leftText: 'MMSI', rightText: vessel.mmsi },
          { leftText: translate('TL_Callsign'), rightText: vessel.callsign },
          { leftText: translate('TL_Class'), rightText: vessel.class_name },
          {
            leftText: translate('TL_Ship_Type'),
            rightText: vessel.ship_type && transLanguageFromKeywork(vessel.ship_type),
          },
          { leftText: translate('TL_Flag'), rightText: countryInWords(vessel.flag) },
          { leftText: translate('TL_DWT'), rightText: tonnes(vessel.deadweight) },
          { leftText: translate('TL_Built_Year'), rightText: vessel.year },
          { leftText: translate('TL_Builder'), rightText: countryInWords(vessel.country_of_build) },
          { leftText: translate('TL_L_W_H'), rightText: sizeOf(vessel) },
        ]}
      />
    </Section>
  )
})

/**
 * A bound that is missing or 0 becomes the placeholder. A ship that cannot be valued comes with
 * empty data, so her card reads "USD -- to --".
 */
const amount = (value?: number) => (value ? formatCurrency(value, 0) : EMPTY_PLACEHOLDER)

/** What a card shows, as far as it has come: a `Loaded`. */
interface Loading<Data> {
  /**
   * Undefined is allowed: the cards replace it with an empty object and draw all their labels
   * anyway.
   */
  data?: Data
  /**
   * Adds the retry footer beside the values and does not replace them.
   */
  isError: boolean
  /**
   * Must work without its object, because `ValuationCard` takes it out by destructuring and calls
   * it alone.
   */
  reload(): unknown
}

interface ValuationCardProps {
  valuation: Loading<Valuation>
  navigation: ScreenNavigation
}

/**
 * The destructuring happens inside the observed function, so `data` and `isError` are tracked and
 * the card redraws when a load ends.
 */
export const ValuationCard = observer(function ValuationCard({
  valuation: { data = {}, isError, reload },
  navigation,
}: ValuationCardProps) {
  return (
    <Section padded title={translate('TL_Valuation')}>
      <View style={styles.row}>
        <Picture source={images.tools.icon_vessel_valuation} size={24} />
        <Text style={styles.values}>
          {'USD '}
          <Text style={styles.amount}>{amount(data.minValue)}</Text>
          {` ${translate('TL_to')} `}
          <Text style={styles.amount}>{amount(data.maxValue)}</Text>
        </Text>
      </View>
      {isError && <ListFailedFooter onPress={() => void reload()} />}
      <Text style={styles.note}>{translate('TL_Valuation_is_calculated_using')}</Text>
      <Button
        theme="GHOST"
        title={translate('TL_Harborly_Vessel_Valuation_Tool')}
        titleStyle={styles.tool}
        style={styles.button}
        onPress={() => navigation.navigate('VesselValuation')}
      />
    </Section>
  )
})

export const WeatherCard = observer(function WeatherCard({ weather }: { weather: Loading<Weather> }) {
  // No weather yet gives an empty object, so all three readings are undefined together.
  const { speed, temp, direction } = weather.data ?? {}
  // Compared with undefined because 0 is a direction too: it shows "0°" and an arrow that is not
  // turned.
  const hasDirection = direction !== undefined
  // Speed and temperature are tested in the same way, so calm air and freezing point appear as 0
  // with their units. The arrow turns clockwise by the reported degrees: 90 is a quarter turn from
  // how the picture is drawn.
  return (
    <Section padded title={translate('TL_Weather')}>
      {weather.isError && <ListFailedFooter onPress={() => void weather.reload()} />}
      <InfoRows
        hiddenColon
        rows={[
          {
            leftText: translate('TL_Wind_Speed'),
            rightText: speed === undefined ? undefined : `${speed} ${translate('TL_knots')}`,
          },
          { leftText: translate('TL_Temperature'), rightText: temp === undefined ? undefined : `${temp}℃` },
        ]}
      />
      <View style={styles.wind}>
        <Text style={styles.label}>{translate('TL_Wind_Direction')}</Text>
        <Text style={textNormalBlack}>{hasDirection ? `${direction}°` : EMPTY_PLACEHOLDER}</Text>
        {hasDirection && (
          <Picture
            source={images.tools.wind_arrow}
            size={18}
            style={{ transform: [{ rotate: `${direction}deg` }] }}
          />
        )}
      </View>
    </Section>
  )
})

/**
 * Where a shared text style is spread, the changes stand after it, or the spread would undo them:
 * `label` relies on this for its colour. Its `flex: 1` pushes the wind direction and the arrow to
 * the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  values: { ...textNormalBlack, flex: 1 },
  amount: { color: AppColors.red, fontWeight: AppDimens.weight_700 },
  note: { ...textSmallGrey, marginVertical: AppDimens.space_min },
  tool: { fontSize: AppDimens.font_size_11 },
  button: { alignSelf: 'flex-start', minHeight: 36, paddingHorizontal: AppDimens.space_small },
  wind: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6, paddingVertical: 4 },
  label: { ...textNormalBlack, flex: 1, color: AppColors.textLabel },
})
