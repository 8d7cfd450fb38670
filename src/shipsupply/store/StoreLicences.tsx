/*
 * Lays out a store's licences three to a row, each as a picture with its name below. Pressing one
 * opens the image viewer on the pictures of all the licences, beginning with the one pressed.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { BrowseImages } from '@/core/feedback/imageViewer'
import type { Licence } from '../records'

/** What a store may do, each paper to look at. */
export const StoreLicences = observer(function StoreLicences({ licences }: { licences: readonly Licence[] }) {
  // Must stay as long as licences and in the same order, because the grid's index is handed to the
  // viewer as a place in this list. If entries without a picture were filtered out, with the first
  // of three missing, pressing the third would pass index 2 to a list of two.
  const pictures = licences.map(({ licenseImageUrl }) => licenseImageUrl)
  return (
    <GridLayout
      flat={false}
      square={false}
      numColumns={3}
      spacing={AppDimens.space_small}
      data={licences}
      renderItem={({ item: { licenseName, licenseImageUrl }, index }) => (
        <Touchable style={styles.licence} onPress={() => BrowseImages(pictures, index)}>
          <PlaceholderImage source={{ uri: licenseImageUrl }} contentFit="contain" style={styles.picture} />
          <Text numberOfLines={2} style={styles.name}>
            {licenseName}
          </Text>
        </Touchable>
      )}
    />
  )
})

const styles = StyleSheet.create({
  licence: { gap: AppDimens.space_4 },
  picture: {
    height: MySize(72),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
    borderRadius: AppDimens.space_min,
  },
  name: { ...textSmallGrey, textAlign: 'center' },
})
