import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openSheet } from '@/components/overlay/Sheet'
import { LoadState } from '@/components/page/LoadState'
import { translate } from '@/i18n/translate'
import { CollapsibleImageSection } from '@/kit/files/CollapsibleImageSection'
import type { SectionImageDocumentListStore } from './SectionImageDocumentListStore'

interface PhotosProps {
  photos: SectionImageDocumentListStore
  close: () => void
}

export const Photos = observer(function Photos({ photos, close }: PhotosProps) {
  const { sections, hasFailed, labels } = photos
  return (
    <LoadState store={labels}>
      {() => (
        <>
          <ScrollView style={styles.room}>
            <View style={styles.note}>
              <Picture source={images.snp.ic_note} size={16} />
              <Text style={textSmallGrey}>{translate('SP_Upload_at_least')}</Text>
            </View>
            {sections.map((section, index) => (
              <CollapsibleImageSection
                key={section.labelKey}
                sectionData={section}
                data={sections}
                sectionIndex={index}
              />
            ))}
          </ScrollView>
          <ActionBar
            actions={[
              hasFailed && { title: translate('lang_send_again'), onPress: () => void photos.retry() },
              { title: translate('lang_OK'), onPress: close },
            ]}
          />
        </>
      )}
    </LoadState>
  )
})

/** Where the photos of a vessel are added, each under what it shows. They go on uploading when it is closed. */
export const openPhotos = (photos: SectionImageDocumentListStore) =>
  openSheet((close) => <Photos photos={photos} close={close} />, {
    title: translate('SP_upload_photos'),
    top: MySize(44),
  })

const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: AppColors.background },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
  },
})
