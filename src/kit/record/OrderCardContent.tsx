import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { OrderRow } from '@/core/api/rfq'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { type DetailChild, DetailRows, ItemInfoRow } from './ItemInfoRow'
import { VesselInfoCard } from './VesselInfoCard'

/** Their orders are for a vessel, unless they are for a service. A port call may wait for the name of one. */
const FOR_VESSELS: string[] = [Role.Bunkering, Role.ShipSupply, Role.PortAgency]

export interface OrderCardContentProps {
  /** The line of business. */
  role: string
  order: Pick<OrderRow, 'info' | 'vesselInfo' | 'service'>
}

/** What the card of an order says of it, in the way of its line of business. */
export const OrderCardContent = observer(function OrderCardContent({ role, order }: OrderCardContentProps) {
  const { info, vesselInfo, service } = order
  const facts = info
    .filter(({ name }) => name)
    .map(({ name, value, ...fact }): DetailChild => ({ ...fact, title: String(name), content: value }))
  const isPortCall = role === Role.PortAgency
  const hasVessel = FOR_VESSELS.includes(role) && (isPortCall || (!service && vesselInfo !== undefined))
  return (
    <View style={styles.rows}>
      {hasVessel && (
        <View style={styles.vessel}>
          <Text style={textSmallGrey}>{translate('lang_Vessel_Name')}</Text>
          <VesselInfoCard vessel={vesselInfo ?? {}} role={role} />
        </View>
      )}
      {role === Role.Chartering ? (
        facts.map((fact) => <ItemInfoRow key={fact.title} {...fact} name={fact.title} value={fact.content} />)
      ) : (
        <DetailRows rows={facts} />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  rows: { gap: AppDimens.space_min },
  vessel: { gap: AppDimens.space_4 },
})
