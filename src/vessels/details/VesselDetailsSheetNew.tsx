/*
 * Shows the ship pressed on a map in a panel that stays mounted between ships. A call to show
 * fills the store and the fleet's part; the new ship makes the panel visible, and a timer then
 * lifts it to the middle. The header draws on what the caller and the map know, so it has
 * something to say before the record comes. The cards wait for the record, and the calls have
 * their own loading state below them.
 */
import { observer } from 'mobx-react-lite'
import { Activity, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { VESSEL_TYPES } from '@/common/VesselTypes'
import type { BottomSheetHandle } from '@/components/overlay/BottomSheet'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { AISInfoCard } from '../ais/AISInfoCard'
import { FleetVessel } from '../fleet/FleetVessel'
import type { PanelOverMap, VesselInfo } from '../map/MapLayerView'
import { PortHistoryList } from '../portcalls/PortHistoryList'
import { AISCard, ParticularsCard, ValuationCard, WeatherCard } from './Cards'
import { type ShownVessel, VesselDetailsStore } from './VesselDetailsStore'
import { VesselHeading } from './VesselHeading'
import { POSITION, VesselSheet } from './VesselSheet'

export interface VesselSheetHandle {
  show(vessel: ShownVessel): void
  hide(): void
  /** 0 is the highest position, and 2 the lowest. */
  snapToIndex(index: number): void
}

interface VesselDetailsSheetNewProps {
  ref?: Ref<VesselSheetHandle>
  /** What the map knows of the ship. */
  vesselInfo?: VesselInfo
  navigation: ScreenNavigation
  /** Nothing, once the panel is gone. */
  onMove?(panel?: PanelOverMap): void
}

const RISES_AFTER = 200
/**
 * Cut from the front of the calls that were loaded: of twelve, the first five are shown, in the
 * order they came.
 */
const LAST_CALLS = 5

/** The ship that was chosen on the map of all ships. */
export const VesselDetailsSheetNew = observer(function VesselDetailsSheetNew({
  ref,
  vesselInfo = {},
  navigation,
  onMove,
}: VesselDetailsSheetNewProps) {
  // One store for all ships shown here. When another ship is shown it clears the valuation,
  // weather and calls of the last one.
  const [store] = useState(() => new VesselDetailsStore())
  const [fleet] = useState(() => new FleetVessel())
  const panel = useRef<BottomSheetHandle>(null)
  const { shown, vessel, details } = store

  useImperativeHandle(ref, () => ({
    show(next) {
      void store.show(next)
      void fleet.load(next.vesselId)
    },
    // The panel keeps its state while hidden, so without lowering it first the next ship could
    // come up where this one was left.
    hide() {
      // Where it starts for the next ship.
      panel.current?.snapToIndex(POSITION.lowest)
      store.hide()
    },
    snapToIndex: (index) => panel.current?.snapToIndex(index),
  }))

  // It shows in short at once, and then rises by itself.
  useEffect(() => {
    // Nothing to lift while no ship is shown, as at the first, unseen drawing.
    if (!shown) return
    const timer = setTimeout(() => panel.current?.snapToIndex(POSITION.middle), RISES_AFTER)
    // Hiding the ship or choosing another within the 200 milliseconds cancels the rise that was
    // waiting.
    return () => clearTimeout(timer)
  }, [shown])

  // Without a ship the card counts as needed, so that it is part of the unseen first drawing. A
  // ship whose type is not in VESSEL_TYPES goes without it.
  const isOnPassage = !shown || VESSEL_TYPES.some((type) => type === shown.vesselType)
  // Undefined until a record has come, since the store gives an empty one in the meantime.
  const mmsi = vessel.mmsi
  return (
    // Drawn before a ship is pressed, and unseen: the first drawing takes longest.
    <Activity mode={shown ? 'visible' : 'hidden'}>
      <VesselSheet
        ref={panel}
        store={store}
        fleet={fleet}
        navigation={navigation}
        onMove={onMove}
        header={
          <>
            <VesselHeading
              vessel={vessel}
              name={shown?.vesselName}
              type={shown?.vesselType}
              time={vesselInfo.ts_pos_utc}
            />
            {isOnPassage && <AISInfoCard mmsi={mmsi} />}
          </>
        }
      >
        <LoadState store={details}>
          {({ ais }) => (
            <>
              <AISCard ais={ais} hdg={vesselInfo.hdg} cog={vesselInfo.cog} />
              <ParticularsCard vessel={vessel} />
              <ValuationCard valuation={store.valuation} navigation={navigation} />
              <WeatherCard weather={store.weather} />
              <Section padded title={translate('TL_last_five_port_of_call')}>
                <LoadState store={store.calls}>
                  {({ content = [] }) => <PortHistoryList calls={content.slice(0, LAST_CALLS)} />}
                </LoadState>
              </Section>
            </>
          )}
        </LoadState>
      </VesselSheet>
    </Activity>
  )
})
