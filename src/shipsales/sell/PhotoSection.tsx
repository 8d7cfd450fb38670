import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { previewImages } from '@/components/named/previewImages'
import { useEntered } from '@/core/user/useWritten'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { ImageViewerStore } from '@/kit/files/ImageViewerStore'
import { Thumbnail } from '@/kit/files/Thumbnail'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { openPhotos } from './openPhotos'
import type { SectionImageDocumentListStore } from './SectionImageDocumentListStore'

/** How many photos there are of what, and all of them side by side. */
export const PhotoSection = observer(function PhotoSection({
  photos,
}: {
  photos: SectionImageDocumentListStore
}) {
  const enter = useEntered()
  const { filled } = photos
  const counts = filled.map(
    ({ display, documentObservable }) => `${display} (${documentObservable.documentCount})`,
  )
  return (
    <Spot at="photos">
      <Section>
        <FieldRow
          layout="above"
          frame="line"
          required
          label={translate('SP_upload_photos')}
          placeholder={translate('SP_Upload_at_least')}
          value={inARow(counts)}
          onPress={() => openPhotos(photos)}
        />
        {filled.length > 0 && (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
            {filled.flatMap(({ labelKey, display, documentObservable: files }, labelIndex) =>
              files.documents.map((document, imageIndex) => (
                <Thumbnail
                  key={labelKey + document.uri}
                  document={document}
                  label={`${display} ${imageIndex + 1}`}
                  onOpen={() => previewImages(new ImageViewerStore({ data: filled, labelIndex, imageIndex }))}
                  onRetry={() => void files.retryUploadDocument(document.uri)}
                  onRemove={() => {
                    files.removeDocument(imageIndex)
                    enter()
                  }}
                />
              )),
            )}
          </ScrollView>
        )}
      </Section>
    </Spot>
  )
})

const styles = StyleSheet.create({
  // The buttons that remove stand out of the pictures.
  strip: { gap: AppDimens.space_small, padding: AppDimens.margin },
})
