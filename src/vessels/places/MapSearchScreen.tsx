/*
 * Brings a place from the route, a search or a press on the map to one choice, and shows it with a
 * mark and its details. Places that are known go through `choose`, which selects them in the
 * `MapSearchStore`, moves the map and opens the sheet for a ship; the port panel follows from the
 * selection by itself. A ship known by its id alone goes the other way round: the sheet opens
 * first, and `locate` marks the ship once its record has come. The other ships on the map come
 * from a store of their own.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useRef, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { useEvent } from '@/common/useEvent'
import { HeaderBar } from '@/components/header/HeaderBar'
import { DarkTheme, SearchBar, type SearchBarHandle } from '@/components/header/SearchBar'
import { List } from '@/components/lists/List'
import { AppColors } from '@/components/look/AppColors'
import { NoResultView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { Toast } from '@/core/feedback/Toast'
import { getLanguage } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import type { MapFeature, MapHandle, MapSource } from '@/platform/mapParts'
import { VesselDetailsSheet, type VesselDetailsSheetHandle } from '../details/VesselDetailsSheet'
import { VesselDetailsStore } from '../details/VesselDetailsStore'
import { portSource, ZOOM_TO_PORT, ZOOM_TO_SHIP } from '../map/constants'
import { VESSEL_LAYERS } from '../map/MapLayerView'
import { positionOf } from '../map/positionOf'
import { SeaMap } from '../map/SeaMap'
import { VesselMark } from '../map/VesselMark'
import type { MapPlace, VesselRecord } from '../records'
import { featureOf, VesselSearchStore } from '../search/VesselSearchStore'
import { MapSearchActionBar, type VesselIntent } from './MapSearchActionBar'
import { isVessel, MapSearchStore, type PlaceKind } from './MapSearchStore'
import { placeName } from './names'
import { PlaceRow } from './PlaceRow'
import { PortDetailsPanel } from './PortDetailsPanel'
import { portLayers } from './portLayers'

export interface MapSearchParams {
  /** The title. One that names vessels or ports looks for those alone. */
  action?: string
  /** What is known already, and shown at once. */
  place?: MapPlace
  /** The same, for a ship. */
  vesselId?: string
  /** Looked for at once. */
  query?: string
  /**
   * Besides the field, this takes the ports off the map and keeps the other ships from being
   * loaded.
   */
  hidesSearch?: boolean
  /** What the user has come to do with the ship. */
  intent?: VesselIntent
}

/** The title comes in the language of the application. */
function kindOf(action = ''): PlaceKind {
  // A caller may pass the English title or the translated one. Any other title, or none, ends as
  // 'both'.
  const isNamed = (...names: string[]) => names.includes(action)
  if (isNamed('Vessel Search', translate('lang_vessel_search'))) return 'vessel'
  return isNamed('Port Search', translate('lang_port_search')) ? 'port' : 'both'
}

/** Some sources name the id and the name of a ship otherwise, and tell where a port is by its place on the map alone. */
function placeOf(feature: Pick<MapFeature<object>, 'type' | 'geometry' | 'properties'>): MapPlace {
  const fields: MapPlace['properties'] & { vesselId?: string; vesselName?: string } = feature.properties
  // The other spelling wins where it is present, and the usual field fills in only where it is
  // undefined.
  const { vesselId: vessel_id = fields.vessel_id, vesselName: name = fields.name } = fields
  // A port with the geometry [103.7, 1.3] and no `lon` or `lat` gets 103.7 and 1.3 as fields,
  // which the port panel reads. Without a position both become undefined.
  const [lon, lat] = positionOf(feature) ?? []
  return { ...feature, properties: { ...fields, vessel_id, name, lon, lat } }
}

/** Finds ships and ports, and shows the one that was chosen on the map. */
export default observer(function MapSearchScreen({
  navigation,
  route,
}: ScreenProps<MapSearchParams | undefined>) {
  const { action, place: given, vesselId, query, hidesSearch, intent } = route.params ?? {}
  // The title is read for the first render only, so the kind stays the same as long as the screen
  // lives.
  const [store] = useState(() => new MapSearchStore(kindOf(action)))
  const [ships] = useState(() => new VesselSearchStore())
  const [details] = useState(() => new VesselDetailsStore())
  const map = useRef<MapHandle>(null)
  const sheet = useRef<VesselDetailsSheetHandle>(null)
  const field = useRef<SearchBarHandle>(null)
  const { selected, text, results, kind } = store

  const mark = (place: MapPlace, isPressed = false) => {
    // Selecting also empties the searched text, which takes the list of results off the map. It is
    // done for a place without a position too: its details can still be read, and a message takes
    // the place of the flight.
    store.select(place)
    field.current?.setClearButtonStatus(placeName(place.properties))
    const near = isVessel(place) ? ZOOM_TO_SHIP : ZOOM_TO_PORT
    // What was pressed on the map is as near as the user wants it.
    const at = positionOf(place)
    if (at) map.current?.flyTo(at, { zoom: isPressed ? undefined : near })
    else Toast.info(translate('TL_Not_Available'))
  }
  const choose = useEvent(async (place: MapPlace, isPressed?: boolean) => {
    Keyboard.dismiss()
    mark(place, isPressed)
    // The panel of a port is drawn from the selection that `mark` has just made, so only the sheet
    // of an earlier ship has to go.
    if (!isVessel(place)) return details.hide()
    const { vessel_id, name, openPortName, openDate } = place.properties
    // The answer is empty if another place was chosen while waiting, so a late one cannot open the
    // sheet over the newer choice.
    const id = vessel_id ?? (await store.identify(place))
    if (id) sheet.current?.show({ vesselId: id, vesselName: name, openPortName, openDate })
  })
  // Features of the map pass through `placeOf` first, because `isVessel` and the sheet rely on
  // `vessel_id`, which the ships' source calls `vesselId`.
  const press = useEvent((feature: MapFeature) => void choose(placeOf(feature), true))
  // Typing closes both kinds of details: the sheet here, and the port panel because the store
  // drops its selection. With that the mark goes too, and the other ships come back.
  const search = (text: string) => {
    details.hide()
    store.search(text)
  }

  // The first of place, ship id and query that is there decides, and the rest is ignored. The
  // sheet is pulled up only after `choose` has ended, since a ship without an id has to be looked
  // up before it can be shown.
  useRefresh(() => {
    // Whoever has come for one ship wants to read about her.
    if (given) void choose(given).then(() => sheet.current?.snapToTop())
    else if (vesselId) {
      // Nothing is selected yet, so there is no mark until `locate` gets the record.
      sheet.current?.show({ vesselId })
      sheet.current?.snapToTop()
    } else if (query) {
      field.current?.setClearButtonStatus(query)
      // Goes to the store directly, so this search does not wait for the delay that the field has
      // for typing.
      store.search(query)
    }
  }, onOpen)
  useRefresh(
    async () => {
      // Neither a search for ports nor a view of one place needs the other ships.
      if (kind === 'port' || hidesSearch) return
      if (!(await ships.getVessels())) Toast.fail(translate('lang_NETWORK_UNKNOWN_ERROR'))
    },
    onOpen,
    onReconnect,
  )

  // Of a ship that was given by its id, only the record tells where it is.
  const locate = useEvent((vessel?: VesselRecord) => {
    // A record that comes after the sheet was closed is left alone, and so is one for a place that
    // is selected already, which would otherwise be marked and flown to a second time.
    const found = details.shown && !store.selected && featureOf(vessel)
    // `mark` and not `choose`, as the sheet is already open for this ship.
    if (found) mark(placeOf(found))
  })
  const record = details.details.data
  // Runs for a new record only. Closing the sheet or choosing a place must not bring the map back
  // to an old one.
  useEffect(() => locate(record), [record])

  const { properties } = selected ?? {}
  // Stays undefined for a chosen place without a position, which then has details but no mark.
  const chosenAt = selected && positionOf(selected)
  const shipId = properties?.vessel_id

  const language = getLanguage()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the names of the ports follow the language
  const sources = useMemo((): MapSource[] => {
    const ports = {
      id: 'ports',
      idKey: 'id',
      data: portSource,
      layers: portLayers('ports'),
      onPress: press,
    }
    // Left out until the ships have been loaded. With kind 'both' and a ship chosen by its id,
    // only the ports remain as a source, and the ship itself is drawn as the mark.
    const vessels = ships.vesselFeatures && {
      id: 'vessels',
      idKey: 'vesselId',
      data: ships.vesselFeatures,
      layers: VESSEL_LAYERS,
      onPress: press,
    }
    // Whoever has come for one place alone could not find back to it from another.
    return [...(kind === 'vessel' || hidesSearch ? [] : [ports]), ...(vessels && !shipId ? [vessels] : [])]
  }, [language, kind, hidesSearch, ships.vesselFeatures, shipId])
  const marks = chosenAt && [
    {
      id: 'chosen',
      at: chosenAt,
      view: <VesselMark name={properties && placeName(properties)} hdg={properties?.hdg} />,
    },
  ]

  // The results are drawn last and fill the page, so they cover the map and any open details while
  // there is a text. Because taps are 'handled', the first one on a row chooses it instead of just
  // closing the keyboard.
  return (
    <>
      <HeaderBar title={action ?? translate('lang_map_search_screen_name')} navigation={navigation} />
      {!hidesSearch && (
        <SearchBar
          {...DarkTheme}
          ref={field}
          style={styles.field}
          hint={translate('lang_port_search')}
          searchDelay={800}
          onValueChange={search}
        />
      )}
      <PageContainer safeArea={false} style={styles.page}>
        <SeaMap ref={map} sources={sources} marks={marks} />
        <VesselDetailsSheet
          ref={sheet}
          store={details}
          navigation={navigation}
          hiddenActionButtons
          cannotSnapToPointEnd
        />
        {selected && !isVessel(selected) && <PortDetailsPanel store={store} port={selected.properties} />}
        {text !== '' && (
          <View style={styles.results}>
            <LoadState store={results}>
              {(found) => (
                <List
                  data={found}
                  empty={<NoResultView />}
                  keyboardShouldPersistTaps="handled"
                  renderItem={({ item }) => <PlaceRow place={item} onPress={(place) => void choose(place)} />}
                />
              )}
            </LoadState>
          </View>
        )}
      </PageContainer>
      {intent && <MapSearchActionBar intent={intent} vesselId={vesselId ?? shipId} navigation={navigation} />}
    </>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  field: { ...DarkTheme.style, margin: 0, padding: 10, borderWidth: 0, backgroundColor: AppColors.white },
  results: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.background },
})
