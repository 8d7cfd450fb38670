import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { Tabs } from '@/components/display/Tabs'
import { AppDimens } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import { previewImages } from '@/components/named/previewImages'
import { ImageViewerStore } from '@/kit/files/ImageViewerStore'
import { Section } from '@/kit/page/Section'
import { usePhotoLabels } from '../market/usePhotoLabels'
import type { PostingForm } from '../records'

/** The photos of a posting, one label at a time; the viewer leafs through all of them. */
export const PostingPhotos = observer(function PostingPhotos({
  photos,
}: {
  photos: PostingForm['vesselImages']
}) {
  const [selected, select] = useState(0)
  const nameOf = usePhotoLabels()
  const groups = [...new Set(photos.map(({ labelKey }) => labelKey))].map((key) => ({
    display: nameOf(key),
    imageArray: photos
      .filter(({ labelKey }) => labelKey === key)
      .map(({ filePath }) => ({ imagePath: filePath })),
  }))
  if (groups.length === 0) return null
  return (
    <Section>
      <Tabs
        look="stacked"
        labels={groups.map(({ display }) => display)}
        selected={selected}
        onSelect={select}
      />
      <ScrollView
        // The next ones begin at their start.
        key={selected}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {groups[selected]?.imageArray?.map(({ imagePath }, imageIndex) => (
          <Touchable
            key={imagePath}
            accessibilityLabel={`${groups[selected]?.display} ${imageIndex + 1}`}
            onPress={() =>
              previewImages(new ImageViewerStore({ data: groups, labelIndex: selected, imageIndex }))
            }
          >
            <RemoteImage source={imagePath} needResize style={styles.picture} />
          </Touchable>
        ))}
      </ScrollView>
    </Section>
  )
})

const styles = StyleSheet.create({
  strip: { gap: AppDimens.space_min, padding: AppDimens.margin },
  picture: { width: 72, height: 72, borderRadius: AppDimens.space_min },
})
