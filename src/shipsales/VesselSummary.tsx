import { StyleSheet, View } from 'react-native'
import { PictureRow, type PictureRowProps } from '@/components/display/PictureRow'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { InfoRows, type InfoRowsProps } from '@/kit/record/InfoRows'

/** What a card of the user's own says of a vessel: her picture, and below it what was said. */
export const VesselSummary = ({ rows, ...picture }: PictureRowProps & Pick<InfoRowsProps, 'rows'>) => (
  <View style={styles.summary}>
    <PictureRow placeholder={images.snp.new_building_ship} {...picture} />
    <View>
      <InfoRows rows={rows} />
    </View>
  </View>
)

const styles = StyleSheet.create({ summary: { gap: AppDimens.space_min } })
