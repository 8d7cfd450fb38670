/*
 * Lays a sheet with a port's details over the map: a head with name, position and tabs, and below
 * it either terminals with their berths or agents. What it lists is held by the `MapSearchStore`,
 * where selecting the port has already started loading terminals and agents; choosing a terminal
 * here makes the store load its berths. The heights of the page and of the head are measured as
 * they are laid out, and the stops of the sheet are worked out from them.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CountryFlag } from '@/components/display/CountryFlag'
import { Tabs } from '@/components/display/Tabs'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openWheels } from '@/components/inputs/wheels'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textMiddleBlack, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import {
  BottomSheet,
  type BottomSheetHandle,
  INDICATOR_SPACE_TRANSPARENT,
  INDICATOR_THEME_TRANSPARENT,
} from '@/components/overlay/BottomSheet'
import { NoResultView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { convertLatToDMS, convertLonToDMS } from '../ais/AISFormatters'
import { useHeight } from '../map/useHeight'
import type { Berth, PlaceFields } from '../records'
import type { MapSearchStore } from './MapSearchStore'
import { flagOf, placeName } from './names'

const Heading = observer(function Heading({ port }: { port: PlaceFields }) {
  const { unctad, others, lon, lat } = port
  // The time zone has a line only if it is known, with the country code in brackets, which stay
  // empty for a port without one.
  return (
    <View style={styles.heading}>
      <View style={styles.line}>
        <Text numberOfLines={1} accessibilityRole="header" style={styles.name}>
          {placeName(port)}
        </Text>
        <CountryFlag code={flagOf(port)} size={24} />
        <Text style={styles.code}>{unctad}</Text>
      </View>
      {others?.timezone && <Text style={textSmallGrey}>{`${others.timezone} (${flagOf(port) ?? ''})`}</Text>}
      <Text style={textSmallGrey}>{`LAT ${convertLatToDMS(lat)}   LON ${convertLonToDMS(lon)}`}</Text>
    </View>
  )
})

/**
 * A missing value or 0 comes back as it is, without a unit, while 12.5 becomes '12.5 m'.
 */
const metres = (value?: number | null) => value && `${value} m`
/**
 * The fixed locale writes 82000 as '82,000 t' whatever the language of the device.
 */
const tonnes = (value?: number | null) => value && `${value.toLocaleString('en')} t`

const BerthCard = observer(function BerthCard({ berth }: { berth: Berth }) {
  return (
    <Section padded title={berth.berthName}>
      <InfoRows
        rows={[
          { leftText: translate('TL_Max_LOA'), rightText: metres(berth.maxLoa) },
          { leftText: translate('TL_Max_Beam'), rightText: metres(berth.maxBeam) },
          { leftText: translate('TL_Max_Draft'), rightText: metres(berth.maxDraft) },
          { leftText: translate('TL_Draught'), rightText: metres(berth.draught) },
          { leftText: translate('TL_Berth_Length'), rightText: metres(berth.berthLength) },
          { leftText: translate('TL_Max_Displacement'), rightText: tonnes(berth.maxDisplacement) },
          { leftText: translate('TL_DWT'), rightText: tonnes(berth.dwt) },
        ]}
      />
    </Section>
  )
})

const Terminals = observer(function Terminals({ store }: { store: MapSearchStore }) {
  // `setTerminal` can be taken off the store and called alone because the store binds its actions
  // to itself.
  const { terminals, terminalId, berths, setTerminal } = store
  return (
    <LoadState store={terminals}>
      {(list) => {
        const choose = async () => {
          const chosen = await openWheels({
            title: translate('lang_Select_Terminal'),
            data: list,
            daLabKey: 'terminalName',
            daValKey: 'id',
            value: [terminalId],
          })
          // Closing the wheels without an answer leaves the terminal as it was. Otherwise the
          // first value is the `id` named above, turned into a string because `terminalId` is one
          // and is compared strictly with the ids of the list.
          if (chosen) setTerminal(String(chosen[0]))
        }
        // Without terminals there is nothing to choose from, so the field is not shown either.
        if (list.length === 0) return <NoResultView />
        // Selecting a port sets `terminalId` to an empty string. Until a terminal is chosen, the
        // field therefore shows its placeholder, and the berths, which nobody has asked for yet,
        // are not drawn.
        return (
          <>
            <Section>
              <FieldRow
                label={translate('lang_text_terminal')}
                value={list.find(({ id }) => id === terminalId)?.terminalName}
                placeholder={translate('lang_Select_Terminal')}
                onPress={() => void choose()}
              />
            </Section>
            {terminalId !== '' && (
              <LoadState store={berths}>
                {(found) => found.map((berth) => <BerthCard key={berth.berthName} berth={berth} />)}
              </LoadState>
            )}
          </>
        )
      }}
    </LoadState>
  )
})

const Agencies = observer(function Agencies({ store }: { store: MapSearchStore }) {
  // Agents without an id are told apart by their names.
  return (
    <LoadState store={store.agencies}>
      {(list) => (
        <Section padded title={translate('lang_name')}>
          {list.map(({ id, name, logoUrl }) => (
            <View key={id ?? name} style={styles.agency}>
              <RemoteImage source={logoUrl} style={styles.logo} />
              <Text style={styles.agencyName}>{name}</Text>
            </View>
          ))}
        </Section>
      )}
    </LoadState>
  )
})

/** Until it is measured. */
const HEAD = MySize(150)

interface PortDetailsPanelProps {
  store: MapSearchStore
  port: PlaceFields
}

/** A port over the map: what it is, and, pulled up, its terminals with their berths and its agents. */
export const PortDetailsPanel = observer(function PortDetailsPanel({ store, port }: PortDetailsPanelProps) {
  const { height } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  // Changing the tab loads nothing, as both lists were asked for when the port was selected. The
  // tab stays when another port is pressed on the map, because the panel is then kept and only
  // gets a new port.
  const [tab, setTab] = useState(0)
  const panel = useRef<BottomSheetHandle>(null)
  // Until the first layout, the window without the header stands in for the real room. Later
  // layouts, as after a turn of the device, correct it.
  const [room, measureRoom] = useHeight(height - AppDimens.HEADER_HEIGHT)
  // Measured rather than fixed, since the head grows by a line for a port with a time zone.
  const [head, measureHead] = useHeight(HEAD)
  // Stops count from the top of the room, so a larger number is lower. If the room is 700, the
  // indicator 30, the head 150 and the inset 34, this one is at 486: just the indicator and the
  // head stay above the inset, and the middle stop is at 350.
  const lowest = room - INDICATOR_SPACE_TRANSPARENT - head - bottom
  // The view covers the whole map in order to be measured, but 'box-none' keeps it from catching
  // touches itself, so the map beside the sheet can still be moved and pressed.
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none" onLayout={measureRoom}>
      <BottomSheet
        ref={panel}
        snapPonits={[MySize(20), room / 2, lowest]}
        indicatorTheme={INDICATOR_THEME_TRANSPARENT}
        borderRadius={20}
      >
        <View style={styles.page}>
          <View onLayout={measureHead}>
            <Heading port={port} />
            <Tabs
              look="stacked"
              labels={[translate('lang_text_terminal'), translate('lang_Agency_List')]}
              selected={tab}
              onSelect={(index) => {
                setTab(index)
                // Index 0 is the highest stop. At the lowest one the content lies out of sight, so
                // a tab chosen there would seem to do nothing unless the sheet came up.
                panel.current?.snapToIndex(0)
              }}
            />
          </View>
          <View style={styles.content}>
            {tab === 0 ? <Terminals store={store} /> : <Agencies store={store} />}
          </View>
        </View>
      </BottomSheet>
    </View>
  )
})

/**
 * The minimum height of the page lets its background fill the sheet even when a list is short or
 * still loading.
 */
const styles = StyleSheet.create({
  page: { minHeight: '100%', backgroundColor: AppColors.background },
  heading: { gap: AppDimens.space_4, padding: AppDimens.margin, backgroundColor: AppColors.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  name: { ...textMiddleBlack, flexShrink: 1, fontWeight: AppDimens.weight_700 },
  code: { ...textNormalBlack, color: AppColors.textLabel },
  content: { gap: AppDimens.space_least, padding: AppDimens.space_least },
  agency: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small, minHeight: 56 },
  agencyName: { ...textNormalBlack, flex: 1 },
  logo: { width: 40, height: 40, borderRadius: AppDimens.radius },
})
