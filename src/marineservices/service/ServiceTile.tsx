import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { HighlightedText } from '@/components/display/HighlightedText'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { MSProductPriceComponent } from '@/components/named/PriceText'
import type { ServiceSummary } from '../records'
import { openService } from './openService'
import { pictureOf } from './pictureOf'

interface ServiceTileProps {
  service: ServiceSummary
  /** Of one of two in a row, unless it says so. */
  width?: number
  /** What was searched for: it stands out in the name. */
  searchText?: string
  /** Besides opening the service. */
  onPress?: () => void
}

/** A service in a grid: its picture, and from what price on it is to be had. */
export const ServiceTile = observer(function ServiceTile({
  service,
  width = TILE,
  searchText,
  onPress,
}: ServiceTileProps) {
  const { serviceName, price, currency, uom, isRfq } = service
  return (
    <Touchable
      style={[styles.tile, { width }]}
      onPress={() => {
        openService(service)
        onPress?.()
      }}
    >
      <PlaceholderImage
        needResize
        source={{ uri: pictureOf(service) }}
        style={{ width, height: width * 0.75 }}
      />
      <View style={styles.texts}>
        <HighlightedText numberOfLines={2} text={serviceName} searchKey={searchText} style={styles.name} />
        <MSProductPriceComponent isDef isRFQ={isRfq !== 0} {...{ price, currency, uom }} />
      </View>
    </Touchable>
  )
})

/** With a space on either side and one between them. */
const TILE = (AppDimens.width - 3 * AppDimens.space_small) / 2

const styles = StyleSheet.create({
  // As high as the one beside it.
  tile: {
    flexGrow: 1,
    overflow: 'hidden',
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  texts: { flex: 1, gap: AppDimens.space_4, padding: AppDimens.space_min },
  // Two lines, so that the prices of a row stand beside each other.
  name: { ...textNormalBlack, lineHeight: 18, minHeight: 36 },
})
