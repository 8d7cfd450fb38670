import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { BrowseImages } from '@/core/feedback/imageViewer'

export interface PaperGridProps {
  papers: readonly { name: string; url: string }[]
  /** Two make them large enough to be read. */
  columns?: 2 | 3
}

/** Licences and certificates, each to look at. */
export function PaperGrid({ papers, columns = 3 }: PaperGridProps) {
  const pictures = papers.map(({ url }) => url)
  return (
    <GridLayout
      flat={false}
      square={false}
      numColumns={columns}
      spacing={AppDimens.space_small}
      data={papers}
      renderItem={({ item: { name, url }, index }) => (
        <Touchable style={styles.paper} onPress={() => BrowseImages(pictures, index)}>
          <PlaceholderImage
            source={{ uri: url }}
            contentFit="contain"
            style={[styles.picture, columns === 2 && styles.large]}
          />
          <Text numberOfLines={3} style={styles.name}>
            {name}
          </Text>
        </Touchable>
      )}
    />
  )
}

const styles = StyleSheet.create({
  paper: { gap: AppDimens.space_4 },
  picture: {
    height: MySize(72),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
    borderRadius: AppDimens.space_min,
  },
  large: { height: MySize(180) },
  name: { ...textSmallGrey, textAlign: 'center' },
})
