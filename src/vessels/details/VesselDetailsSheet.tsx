/*
 * Shows a ship in a panel that its parent steers through a ref. A call to show puts the ship in
 * the store and starts loading; the panel is drawn from then on, first with what the caller knew
 * and later with the record. The tabs in the header and the scrolled cards are tied together by
 * useSections, which remembers where each card begins. Hiding either clears the ship, which
 * removes the panel, or lowers it.
 */
import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { type NativeScrollEvent, StyleSheet, Text, View } from 'react-native'
import type Animated from 'react-native-reanimated'
import { DISPLAY_DATE_V4, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Tabs } from '@/components/display/Tabs'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { BottomSheetHandle } from '@/components/overlay/BottomSheet'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import { formatAISETA, formatAISETD } from '../ais/AISFormatters'
import { FleetVessel } from '../fleet/FleetVessel'
import type { PanelOverMap } from '../map/MapLayerView'
import type { AISReport } from '../records'
import { AISCard, ParticularsCard, ValuationCard, WeatherCard } from './Cards'
import { type ShownVessel, VesselDetailsStore } from './VesselDetailsStore'
import { VesselHeading } from './VesselHeading'
import { POSITION, VesselSheet } from './VesselSheet'

/** With where and when the ship is free, if its owner has said so. */
export interface ShowConfig extends ShownVessel {
  /**
   * The line about the open port and date depends on this name: a date given without it is
   * ignored.
   */
  openPortName?: string
  openDate?: number | string
}

/**
 * Call show first. Until there is a ship the panel is not mounted, so snapToIndex finds an empty
 * ref and does nothing.
 */
export interface VesselDetailsSheetHandle {
  show(vessel: ShowConfig): void
  hide(): void
  snapToTop(): void
  /** 0 is the highest position, and 2 the lowest. */
  snapToIndex(index: number): void
}

/**
 * A port "Rotterdam" with the code "NLRTM" becomes "Rotterdam [NLRTM]", and without a code just
 * "Rotterdam". A code without a name gives the placeholder.
 */
const portName = (name?: string, place?: { unctad?: string }) =>
  name ? `${name}${place?.unctad ? ` [${place.unctad}]` : ''}` : EMPTY_PLACEHOLDER

/** Where the ship comes from and goes to, as it reports. */
const Voyage = observer(function Voyage({ ais = {} }: { ais?: AISReport }) {
  const speed = ais.sog ? `${ais.sog} ${translate('TL_kn')}` : EMPTY_PLACEHOLDER
  return (
    <View style={styles.voyage}>
      <View style={styles.ends}>
        <View style={styles.end}>
          <Text numberOfLines={1} style={textSmallBlack}>
            {portName(ais.match_start_port, ais.port_uncatd_start)}
          </Text>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.time}
          >{`ETD ${formatAISETD(ais.etd_time)}`}</Text>
        </View>
        <Picture source={images.icon.arrow_right_grey} size={16} />
        <View style={styles.end}>
          <Text numberOfLines={1} style={[textSmallBlack, styles.right]}>
            {portName(ais.match_end_port, ais.port_uncatd_end)}
          </Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.time, styles.right]}>
            {`ETA ${formatAISETA(ais.eta)}`}
          </Text>
        </View>
      </View>
      <View style={styles.ends}>
        <Text numberOfLines={1} style={[textSmallGrey, styles.end]}>
          {labelled(
            translate('TL_Status'),
            ais.nav_status ? transLanguageFromKeywork(ais.nav_status) : EMPTY_PLACEHOLDER,
          )}
        </Text>
        <Text style={textSmallGrey}>{labelled(translate('TL_Speed'), speed)}</Text>
      </View>
    </View>
  )
})

/** Which of the sections is below the header, and the way to each of them. */
function useSections() {
  const scroll = useRef<Animated.ScrollView>(null)
  const [page, setPage] = useState(0)
  // The top of each section by its index, filled in as they are laid out. In a ref, since a new
  // measure need not draw anything.
  const places = useRef<number[]>([])
  // While the content moves to a section that was chosen, those on the way do not count.
  const isMoving = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Stops a timer that is still running when the panel's component is removed.
  useEffect(() => () => clearTimeout(isMoving.current), [])
  return {
    scroll,
    page,
    // Makes the layout handler for one section. The index must be that of its tab.
    place: (index: number) => (event: { nativeEvent: { layout: { y: number } } }) => {
      places.current[index] = event.nativeEvent.layout.y
    },
    // Picks the last section that begins at or above the top edge. With sections at 0, 300, 700
    // and 900 and an edge at 650, that is index 1. Before anything is measured the search gives
    // -1, which is raised to 0.
    follow({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
      // Counts a section as reached a little before it touches the edge.
      const top = nativeEvent.contentOffset.y + AppDimens.space
      if (!isMoving.current)
        setPage(
          Math.max(
            0,
            places.current.findLastIndex((place) => place <= top),
          ),
        )
    },
    // Selects the tab at once and scrolls to its section. An unmeasured section counts as 0, the
    // start of the content.
    goTo(index: number) {
      // A second choice within the 600 milliseconds starts the wait afresh; otherwise the first
      // timer would let scrolling change the tab too early.
      clearTimeout(isMoving.current)
      isMoving.current = setTimeout(() => {
        isMoving.current = undefined
      }, 600)
      // Set here because follow leaves the page alone while the timer runs.
      setPage(index)
      scroll.current?.scrollTo({ y: places.current[index] ?? 0 })
    },
  }
}

interface VesselDetailsSheetProps {
  ref?: Ref<VesselDetailsSheetHandle>
  navigation: ScreenNavigation
  /** For a screen that needs the ship's record too. */
  store?: VesselDetailsStore
  /**
   * Handed on to VesselSheet, which then leaves out the bar of actions.
   */
  hiddenActionButtons?: boolean
  /** It cannot be dragged away, and hiding only lowers it. */
  cannotSnapToPointEnd?: boolean
  onMove?(panel?: PanelOverMap): void
}

/** One ship over a map that is about something else, such as a fleet or what a search has found. */
export const VesselDetailsSheet = observer(function VesselDetailsSheet({
  ref,
  navigation,
  store: given,
  hiddenActionButtons,
  cannotSnapToPointEnd,
  onMove,
}: VesselDetailsSheetProps) {
  // The store is settled at the first render. A different one passed later is not taken up.
  const [store] = useState(() => given ?? new VesselDetailsStore())
  const [fleet] = useState(() => new FleetVessel())
  // What the caller said of the open port and date. It goes before what the fleet knows.
  const [told, setTold] = useState<ShowConfig>()
  const panel = useRef<BottomSheetHandle>(null)
  // Where it comes up: it is not drawn before it has a ship.
  const begins = useRef<number>(POSITION.lowest)
  const { scroll, page, place, follow, goTo } = useSections()

  // Rebuilt at each render, so hide goes by the present value of cannotSnapToPointEnd.
  useImperativeHandle(ref, () => ({
    show(next) {
      // Undoes an earlier snapToTop, so the next ship comes up low again.
      begins.current = POSITION.lowest
      // Cleared when the new ship brings no port, or it would show the free date of the one
      // before.
      setTold(next.openPortName ? next : undefined)
      void store.show(next)
      void fleet.load(next.vesselId)
    },
    // Clearing the ship makes this component draw nothing, which removes the panel.
    hide: () => (cannotSnapToPointEnd ? panel.current?.snapToEnd() : store.hide()),
    // Call it after show, which resets the starting position. If the panel is not yet drawn, the
    // snap does nothing, but the remembered position is used as soon as it appears.
    snapToTop() {
      begins.current = POSITION.top
      panel.current?.snapToIndex(POSITION.top)
    },
    snapToIndex: (index) => panel.current?.snapToIndex(index),
  }))

  const { shown, vessel, details } = store
  // A panel that can be dragged away would start out of sight.
  useEffect(() => {
    // Runs after the drawing that mounts the panel, when its ref is filled. A later call to show
    // with a new object for the same ship also brings the panel back to its starting position.
    if (shown) panel.current?.snapToIndex(begins.current)
  }, [shown])
  // The way to try again lies below the header.
  const { isError } = details
  useEffect(() => {
    if (isError) panel.current?.snapToIndex(POSITION.middle)
  }, [isError])
  // The hooks stand above this line, as their number must be the same with and without a ship.
  if (!shown) return null
  // Once the record is there it decides: without a main category the ship counts as 'OTHERS', even
  // if the caller named a sector. Until then the caller's sector is shown.
  const type = details.data ? (vessel.vesselType?.main_category ?? 'OTHERS') : shown.vesselType
  const open = told ?? fleet.free
  // In the order of the sections below: the index of a label is the number given to place.
  const tabs = ['TL_AIS_Info', 'TL_Particulars', 'TL_Valuation', 'TL_Weather']
  return (
    <VesselSheet
      ref={panel}
      store={store}
      fleet={fleet}
      navigation={navigation}
      hiddenActionButtons={hiddenActionButtons}
      onDraggedAway={cannotSnapToPointEnd ? undefined : store.hide}
      onMove={onMove}
      scrollViewRef={scroll}
      onScroll={follow}
      header={
        <>
          <VesselHeading
            vessel={vessel}
            name={shown.vesselName}
            type={type}
            time={vessel.ais?.pos_update_time}
          />
          {open && (
            <View style={styles.ends}>
              <Text numberOfLines={1} style={[textSmallBlack, styles.end]}>
                {labelled(translate('CH_opendate'), format(open.openDate, DISPLAY_DATE_V4))}
              </Text>
              <Text numberOfLines={1} style={[textSmallBlack, styles.end, styles.right]}>
                {labelled(translate('CH_Open_Port'), open.openPortName ?? EMPTY_PLACEHOLDER)}
              </Text>
            </View>
          )}
          <Voyage ais={vessel.ais} />
          <Tabs look="stacked" labels={tabs.map((key) => translate(key))} selected={page} onSelect={goTo} />
        </>
      }
    >
      <LoadState store={details}>
        {({ ais }) => (
          <>
            <View onLayout={place(0)}>
              <AISCard ais={ais} blank=" " />
            </View>
            <View onLayout={place(1)}>
              <ParticularsCard vessel={vessel} />
            </View>
            <View onLayout={place(2)}>
              <ValuationCard valuation={store.valuation} navigation={navigation} />
            </View>
            <View onLayout={place(3)}>
              <WeatherCard weather={store.weather} />
            </View>
          </>
        )}
      </LoadState>
    </VesselSheet>
  )
})

const styles = StyleSheet.create({
  voyage: { gap: AppDimens.space_min, marginTop: AppDimens.space_min },
  ends: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  end: { flex: 1 },
  right: { textAlign: 'right' },
  time: { ...textSmallGrey, fontSize: AppDimens.font_size_min },
})
