import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { OrderRow } from '@/core/api/rfq'
import { translate } from '@/i18n/translate'
import { type DetailChild, DetailRows } from '@/kit/record/ItemInfoRow'
import { VesselInfoCard } from '../details/VesselInfoCard'

/** What the server lists for the card of an order. */
export const orderFacts = ({ info = [] }: Pick<OrderRow, 'info'>): DetailChild[] =>
  info
    .filter(({ name }) => name)
    .map(({ name, value, ...fact }) => ({ ...fact, title: String(name), content: value }))

export const OrderCardContent = ({ order }: { order: Pick<OrderRow, 'info'> }) => (
  <DetailRows rows={orderFacts(order)} />
)

interface VesselOrderProps {
  order: Pick<OrderRow, 'info' | 'vesselInfo' | 'service'>
  /** Its name may come later. */
  awaitsVessel?: boolean
}

/** For lines whose orders are for a vessel, unless they are for a service. */
export const VesselOrderContent = observer(function VesselOrderContent({
  order,
  awaitsVessel,
}: VesselOrderProps) {
  const vessel = awaitsVessel ? (order.vesselInfo ?? {}) : order.service ? undefined : order.vesselInfo
  return (
    <View style={styles.rows}>
      {vessel && (
        <View style={styles.vessel}>
          <Text style={textSmallGrey}>{translate('lang_Vessel_Name')}</Text>
          <VesselInfoCard vessel={vessel} />
        </View>
      )}
      <OrderCardContent order={order} />
    </View>
  )
})

const styles = StyleSheet.create({
  rows: { gap: AppDimens.space_min },
  vessel: { gap: AppDimens.space_4 },
})
