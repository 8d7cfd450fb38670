/*
 * Turns one row of the fleet into a card with a title, a status tag, buttons and a few details.
 * Whether the vessel is on the market decides most of it: the open port and date and the search
 * for cargoes appear just for an open one. The two flags then adapt the card to the list around
 * it.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { getVesselTypeNameByCode } from '@/common/VesselTypes'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { FleetVesselRow } from '@/core/api/vessels'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { CharteringTabArray } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { openPositionForm } from '@/vessels'
import { CardTitle } from '../market/CardTitle'

/**
 * Besides the wording of the tag, isInMe takes away the coordinates and the press that leads to
 * the map.
 */
interface FleetVesselCardProps {
  vessel: FleetVesselRow
  navigation: ScreenNavigation
  /** All vessels of the list are on the market, which none has to say. */
  hidesStatus?: boolean
  /** Among the user's own deals, where one off the market counts as fixed. */
  isInMe?: boolean
}

/**
 * A name 'Ocean Star' with a type called 'Bulk' gives 'Ocean Star (Bulk)'. Without a name just
 * '(Bulk)' is left, and without both the placeholder.
 */
function titleOf({ vesselName, vesselType }: FleetVesselRow) {
  const sector = vesselType && `(${getVesselTypeNameByCode(vesselType)})`
  return [vesselName, sector].filter(Boolean).join(' ') || EMPTY_PLACEHOLDER
}

/**
 * An angle of 0 is a real position and shows as 0.0000; a missing one gives the placeholder.
 * 1.23456 is rounded to 1.2346.
 */
const degrees = (angle?: number) => angle?.toFixed(4) ?? EMPTY_PLACEHOLDER
const row = (key: string, rightText?: string): DetailRow => ({ leftText: translate(key), rightText })
/**
 * A day of 0 counts as missing, so it never shows up as a date in 1970.
 */
const dayRow = (key: string, day?: number) => row(key, day ? format(day) : undefined)

/** A vessel of the company: where it sails, and where and when it will be free. */
export const FleetVesselCard = observer(function FleetVesselCard({
  vessel,
  navigation,
  hidesStatus,
  isInMe,
}: FleetVesselCardProps) {
  const { vesselId, lon, lat } = vessel
  // Anything but exactly 1, a missing value included, counts as off the market. PositionSearch
  // sends the same 1 when it keeps a position.
  const isOpen = vessel.availability === 1
  const findCargo = () =>
    navigation.navigate('CharteringNavigator', {
      selectedTab: CharteringTabArray.foundTab,
      defaultVesselId: vesselId,
    })
  const showOnMap = () =>
    navigation.navigate('VESSEL_PORT_SEARCH', {
      action: translate('CH_vesselDetails'),
      vesselId,
      hidesSearch: true,
      intent: 'UPDATE_VESSEL',
    })
  // Buttons and rows that don't apply stay in their arrays as false, so RecordCard and InfoRows
  // have to skip such entries. Off the market, the tag reads as fixed among the user's deals and
  // 'AIS' elsewhere.
  return (
    <RecordCard
      title={<CardTitle text={titleOf(vessel)} flag={vessel.vesselFlagCode2d} />}
      end={
        !hidesStatus && (
          <StatusTag
            text={isOpen ? translate('lang_Open') : isInMe ? translate('CH_co_fixed') : 'AIS'}
            state={isOpen ? 'underWay' : 'over'}
          />
        )
      }
      actions={[
        { title: translate('CH_update_vessel'), onPress: () => openPositionForm(vessel) },
        isOpen && { title: translate('CH_find_cargo'), onPress: findCargo },
      ]}
      onPress={isInMe ? undefined : showOnMap}
    >
      <InfoRows
        rows={[
          isOpen && row('CH_Open_Port', vessel.openPortName),
          isOpen && dayRow('CH_opendate', vessel.openDate),
          row('CH_destination_port', vessel.destinationPort),
          dayRow('CH_ETA', vessel.eta),
        ]}
      />
      {!isInMe && <Text style={styles.place}>{`LON: ${degrees(lon)}   LAT: ${degrees(lat)}`}</Text>}
    </RecordCard>
  )
})

const styles = StyleSheet.create({ place: textSmallGrey })
