import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'

/** As details and lists of orders name a vessel. */
export interface DetailVessel {
  name?: string
  type?: string
  IMO?: string
  MMSI?: string
  /** The address of a picture. */
  flag?: string
}

/** The vessel that a deal is about. A deal may be made before its name is known. */
export function VesselInfoCard({ vessel }: { vessel?: DetailVessel }) {
  if (!vessel) return null
  const { name, type, IMO, MMSI, flag } = vessel
  const numbers = [IMO && `IMO: ${IMO}`, MMSI && `MMSI: ${MMSI}`].filter(Boolean)
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.name}>{name || 'TBA (To be advised)'}</Text>
        {flag ? <RemoteImage source={flag} style={styles.flag} /> : null}
      </View>
      {type ? <Text style={textSmallGrey}>{type}</Text> : null}
      {numbers.length > 0 && <Text style={textSmallGrey}>{numbers.join('   ')}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: AppDimens.space_2,
    padding: AppDimens.space_least,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  name: { ...textNormalBlack, flexShrink: 1, fontWeight: AppDimens.weight_600 },
  flag: { width: 24, height: 16 },
})
