import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { format } from '@/common/dates'
import { AppDimens } from '@/components/look/AppDimens'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { getShipType } from '../common/shipTypes'
import { getUndisClosedStr, isNameless, whole } from '../common/terms'
import { CardTitle } from '../market/CardTitle'
import type { MatchedVessel } from '../records'

interface FoundVesselCardProps {
  vessel: MatchedVessel
  onInvite(): Promise<unknown>
}

const dayOf = (day?: number) => (day ? format(day) : undefined)

/** A vessel that could carry the chosen cargo. One off the market matches by where it sails. */
export const FoundVesselCard = observer(function FoundVesselCard({ vessel, onInvite }: FoundVesselCardProps) {
  const { vesselId, vesselName, shipType, volume, year, invited } = vessel
  const isSailing = vessel.source === 'AIS'
  const hides = isNameless(vessel)
  return (
    <RecordCard
      title={<CardTitle text={getUndisClosedStr(hides, vesselName)} flag={vessel.countryCode2d} />}
      end={
        <StatusTag
          text={isSailing ? 'AIS' : translate('lang_Open')}
          state={isSailing ? 'over' : 'underWay'}
        />
      }
      // An owner whose offer came to nothing can be asked again.
      actions={[{ title: translate('lang_Invite'), onPress: onInvite }]}
      onPress={
        // Whoever stays without a name has no page for the ship either.
        hides ? undefined : () => NavigationService.navigate('MapVesselDetailsScreen', { vesselId })
      }
    >
      {invited && (
        <View style={styles.mark}>
          <StatusTag text={translate('CH_invited')} state="done" />
        </View>
      )}
      <View>
        <InfoRows
          rows={[
            { leftText: translate('CH_ship_type'), rightText: getShipType(shipType) },
            { leftText: translate('CH_DWT'), rightText: volume && whole(volume) },
            { leftText: translate('CH_built_year'), rightText: hides ? getUndisClosedStr() : year },
            isSailing
              ? { leftText: translate('CH_destination_port'), rightText: vessel.destinationPortName }
              : { leftText: translate('CH_Open_Port'), rightText: vessel.openPortName },
            isSailing
              ? { leftText: translate('CH_ETA'), rightText: dayOf(vessel.eta) }
              : { leftText: translate('CH_opendate'), rightText: dayOf(vessel.openDate) },
          ]}
        />
      </View>
    </RecordCard>
  )
})

const styles = StyleSheet.create({ mark: { flexDirection: 'row', marginBottom: AppDimens.space_4 } })
