/*
 * Shows a ship's record as a scroll of cards, with its port calls at the end. The route's item
 * goes to the store's show, which loads the record; once that has come, the store itself asks for
 * the valuation, the weather and the calls. RecordPage draws the cards from the record, while the
 * other cards read their own loaders in the same store. A new filter on the calls goes back
 * through loadCalls and leaves the record alone.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { AISInfoCard } from '../ais/AISInfoCard'
import { CallsFilterRow } from '../portcalls/CallsFilterRow'
import { PortHistoryList } from '../portcalls/PortHistoryList'
import { AISCard, ParticularsCard, ValuationCard, WeatherCard } from './Cards'
import { type ShownVessel, VesselDetailsStore } from './VesselDetailsStore'
import { VesselHeading } from './VesselHeading'

/** All that is known of one ship, and where it has called. */
export default observer(function MapVesselDetailsNewScreen({
  navigation,
  route,
}: ScreenProps<{ item?: ShownVessel } | undefined>) {
  // Links can lack it.
  const { item = { vesselId: '' } } = route.params ?? {}
  // Made in the initializer, so the store outlives each drawing. A store made in the body would
  // lose what was loaded at the next render.
  const [store] = useState(() => new VesselDetailsStore())
  useRefresh(() => store.show(item), onOpen)
  // loadCalls can be taken off the store because the store binds its methods. Called with a
  // filter, it keeps that filter and then loads.
  const { calls, callsFilter, loadCalls } = store
  return (
    <RecordPage title={translate('TL_Vessel_Details')} navigation={navigation} store={store.details}>
      {(vessel) => {
        // A record without an AIS report gets an empty one, so the reads below give undefined
        // instead of throwing.
        const { ais = {}, mmsi } = vessel
        return (
          <>
            <Section padded>
              <VesselHeading vessel={vessel} type={item.vesselType} time={ais.pos_update_time} />
              <View style={styles.passage}>
                <AISInfoCard
                  startPort={ais.match_start_port}
                  endPort={ais.match_end_port}
                  startTime={ais.etd_time}
                  endTime={ais.eta}
                  mmsi={mmsi}
                />
              </View>
            </Section>
            <AISCard ais={ais} />
            <ParticularsCard vessel={vessel} />
            <ValuationCard valuation={store.valuation} navigation={navigation} />
            <WeatherCard weather={store.weather} />
            <Section padded title={translate('TL_Arrived')}>
              <CallsFilterRow filter={callsFilter} onFilter={(filter) => void loadCalls(filter)} />
              <LoadState store={calls}>{({ content = [] }) => <PortHistoryList calls={content} />}</LoadState>
            </Section>
          </>
        )
      }}
    </RecordPage>
  )
})

const styles = StyleSheet.create({ passage: { marginTop: AppDimens.space_least } })
