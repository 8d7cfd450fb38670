/*
 * Draws the card of a ship's passage: both ports, departure and arrival, and a line split into the
 * distance sailed and the distance left. `usePassage` loads the passage when an MMSI is given and
 * merges it with the props, field by field. The card then formats the merged values, with times in
 * the zone held by `UTCOffsetStore`. A press on a port measures its place on the screen and opens
 * a hint there with the full name.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Touchable } from '@/components/buttons/Touchable'
import { DashedLine } from '@/components/display/Divider'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { Loaded } from '@/components/page/Loaded'
import { MapDataApi } from '../MapDataApi'
import { getNMWithMeter, readETA } from './AISFormatters'
import { FadeModal } from './FadeModal'
import { UTCOffsetStore } from './UTCOffsetStore'

/**
 * Everything is optional. A field of the loaded passage wins over the prop for the same thing, and
 * what neither has is shown as a placeholder or left blank.
 */
export interface AISInfoCardProps {
  startPort?: string
  /** The country. */
  startPortSub?: string
  startPortSubShort?: string
  endPort?: string
  endPortSub?: string
  endPortSubShort?: string
  startTime?: string | number
  /** In milliseconds, or "MM-DD HH:mm" as the ship reports it. */
  endTime?: string | number
  /** Metres sailed. */
  passDistanceParam?: number
  /** Metres left. */
  residueDistanceParam?: number
  /** The card looks up what is not given. */
  mmsi?: string
}

/** What is given, and of a ship whose MMSI is known, the rest of its passage. */
function usePassage({ mmsi, ...given }: AISInfoCardProps) {
  // The initializer runs once, so a card keeps one `Loaded` through all its renders and shares it
  // with no other card.
  const [passage] = useState(() => new Loaded(MapDataApi.vesselOnRouteStatus))
  // Runs on mount and whenever the MMSI changes. Clearing without an MMSI keeps the passage of the
  // previous ship from staying on the card.
  useEffect(() => {
    if (mmsi) void passage.load(mmsi)
    else passage.clear()
  }, [passage, mmsi])
  // While nothing has loaded, or with a status other than 'S', this is an empty object and every
  // field below falls back to the props.
  const found = passage.data?.status === 'S' ? passage.data : {}
  // `??` passes over only null and undefined, so a loaded distance of 0 metres is kept and does
  // not give way to the prop.
  return {
    from: found.fromPortName ?? given.startPort,
    fromCountry: found.fromPortCountryName ?? given.startPortSub ?? given.startPortSubShort,
    to: found.toPortName ?? given.endPort,
    toCountry: found.toPortCountryName ?? given.endPortSub ?? given.endPortSubShort,
    left: found.latestDepartureTime ?? given.startTime,
    arrives: found.vesselLatestStatus?.eta ?? given.endTime,
    sailed: found.fromDistanceMeter ?? given.passDistanceParam,
    remaining: found.toDistanceMeter ?? given.residueDistanceParam,
  }
}

/** Where it needs two lines, the time zone stands on the second. */
const unbroken = (time: string) => time.replace('UTC ', 'UTC\u00a0')

/**
 * Text is read as "MM-DD HH:mm" only: "12-31 23:59" becomes a time, while "00-00 24:60" or an ISO
 * date gives undefined, which `getUTCTime` shows as the placeholder. Numbers pass through as
 * milliseconds.
 */
const arrival = (time?: string | number) => (typeof time === 'string' ? readETA(time) : time)

/**
 * `isEnd` marks the port on the right: its texts, its hint and the pointer are then aligned to the
 * right edge.
 */
interface PortProps {
  name?: string
  country?: string
  isEnd?: boolean
}

/** A long name is cut: a press shows all of it. */
function PortEnd({ name = EMPTY_PLACEHOLDER, country, isEnd }: PortProps) {
  const end = useRef<View>(null)
  // Position and open state in one: the hint is visible exactly while a place is set.
  const [place, setPlace] = useState<{ top: number; left: number }>()
  // Measured at each press, since the port may have moved. The last two values are page
  // coordinates, which suit a hint laid over the whole screen. On the right the edges are matched:
  // a port at x 200 that is 150 wide, with a hint 180 wide, gives left 170, and both end at 350.
  const show = () =>
    end.current?.measure((_x, _y, width, height, x, y) =>
      setPlace({ top: y + height, left: isEnd ? x + width - HINT : x }),
    )
  const align = isEnd && styles.right
  return (
    <Touchable ref={end} style={styles.port} onPress={show}>
      <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7} style={[styles.name, align]}>
        {name}
      </Text>
      <Text numberOfLines={1} style={[styles.country, align]}>
        {country}
      </Text>
      <FadeModal modalVisible={place !== undefined} dismisCallBack={() => setPlace(undefined)}>
        <View style={[styles.hint, place]}>
          <View style={[styles.pointer, isEnd ? { right: 16 } : { left: 16 }]} />
          <Text style={styles.hintText}>{[name, country].filter(Boolean).join(', ')}</Text>
        </View>
      </FadeModal>
    </Touchable>
  )
}

/**
 * Only undefined is unknown: 0 metres reads "0NM", and 123456 metres read "66NM", as the fraction
 * is cut.
 */
const Badge = ({ metres }: { metres?: number }) => (
  <View style={styles.badge}>
    <Text numberOfLines={1} style={styles.badgeText}>
      {metres === undefined ? EMPTY_PLACEHOLDER : `${getNMWithMeter(metres)}NM`}
    </Text>
  </View>
)

/** From the last port to the next one: how far the ship has come. */
export const AISInfoCard = observer(function AISInfoCard(props: AISInfoCardProps) {
  const { from, fromCountry, to, toCountry, left, arrives, sailed, remaining } = usePassage(props)
  // Can be taken off the store only because the store binds its methods. Its call during render
  // reads the offset, so the card redraws when another zone is chosen.
  const { getUTCTime } = UTCOffsetStore
  // The metres serve directly as `flexGrow`: 300000 sailed and 100000 left draw three quarters of
  // the line solid. With both unknown the shares are 0 and 1, and the whole line is dashed.
  return (
    <View style={styles.card}>
      <View style={styles.ports}>
        <PortEnd name={from} country={fromCountry} />
        <PortEnd isEnd name={to} country={toCountry} />
      </View>
      <View style={styles.times}>
        <Text numberOfLines={2} style={styles.time}>
          {unbroken(getUTCTime(left))}
        </Text>
        <View style={styles.divider} />
        <Text numberOfLines={2} style={[styles.time, styles.right]}>
          {unbroken(getUTCTime(arrival(arrives)))}
        </Text>
      </View>
      <View style={styles.distance}>
        <Badge metres={sailed} />
        <View style={[styles.sailed, { flexGrow: sailed ?? 0 }]} />
        <DashedLine
          color={AppColors.baseColor}
          thickness={2}
          style={[styles.remaining, { flexGrow: remaining ?? 1 }]}
        />
        <Badge metres={remaining} />
      </View>
    </View>
  )
})

/**
 * Used both for the width of the hint and for its position in `PortEnd`; the two must agree, or
 * the hint misses the right edge of its port.
 */
const HINT = MySize(180)

/**
 * `sailed` and `remaining` need a `flexBasis` of 0, so that only their shares decide the lengths.
 * `pointer` is a triangle made of borders: no top, transparent sides and a coloured bottom 7 high,
 * lifted by the same 7 to touch the hint.
 */
const styles = StyleSheet.create({
  card: { padding: AppDimens.space_least, borderRadius: 4, backgroundColor: AppColors.lightBlue },
  ports: { flexDirection: 'row', justifyContent: 'space-between', gap: AppDimens.space },
  port: { flex: 1 },
  name: { fontSize: 13, fontWeight: AppDimens.weight_600, color: AppColors.textBlack },
  country: { minHeight: 14, fontSize: 10, color: AppColors.grey5 },
  right: { textAlign: 'right' },
  times: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_2,
    marginTop: AppDimens.space_6,
    paddingHorizontal: AppDimens.space_4,
    paddingVertical: AppDimens.space_2,
    minHeight: 22,
    borderRadius: 2,
    backgroundColor: AppColors.baseColor,
  },
  time: { flex: 1, fontSize: 10, color: AppColors.white },
  divider: { width: 1, height: 10, backgroundColor: AppColors.white, opacity: 0.5 },
  distance: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  badge: {
    height: 18,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 9,
    backgroundColor: AppColors.baseColor,
  },
  badgeText: { fontSize: 10, color: AppColors.white },
  sailed: { flexBasis: 0, height: 2, backgroundColor: AppColors.baseColor },
  remaining: { flexBasis: 0 },
  hint: {
    position: 'absolute',
    width: HINT,
    marginTop: 10,
    padding: AppDimens.space_min,
    borderRadius: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  hintText: { fontSize: AppDimens.font_size_small, color: AppColors.white },
  pointer: {
    position: 'absolute',
    top: -7,
    borderWidth: 7,
    borderTopWidth: 0,
    borderColor: 'transparent',
    borderBottomColor: 'rgba(0, 0, 0, 0.8)',
  },
})
