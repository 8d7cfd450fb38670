/*
 * Splits the files of a vessel into photos and papers and shows them in one section, photos as a
 * grid and papers as a list of documents. Either part is left out when it has no files, and each
 * folds on its own. The headings count the whole part, however much of it is unfolded.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Section } from '@/kit/page/Section'
import { FoldLink } from '@/kit/record/FoldLink'
import { useFold } from '@/kit/record/useFold'
import type { VesselFile } from './records'

/** Photos and papers that her seller has added. */
export const Attachments = observer(function Attachments({ files }: { files: readonly VesselFile[] }) {
  // The label has to match exactly. A file with another label, or with none, counts as a paper, so
  // no file drops out.
  const isPhoto = ({ attachmentLabel }: VesselFile) => attachmentLabel === 'image'
  const photos = files.filter(isPhoto)
  const papers = files.filter((file) => !isPhoto(file))
  // The hook gives the visible photos, and whatever else it returns goes to the FoldLink as it is.
  // The viewer gets the full list, so one can leaf on to folded photos; the index of a tile fits
  // there as long as the visible ones are the beginning of that list. With 6 photos, the heading
  // says (6) even while folded.
  const { shown: shownPhotos, ...photoFold } = useFold(photos, 4)
  const { shown: shownPapers, ...paperFold } = useFold(papers, 3)
  return (
    <Section padded title={translate('SP_Attachments')}>
      {photos.length > 0 && (
        <View style={styles.part}>
          <Text style={textNormalGrey}>{`${translate('SP_vessel_details_photo')} (${photos.length})`}</Text>
          <GridLayout
            flat={false}
            data={shownPhotos}
            renderItem={({ item: { name, url }, index }) => (
              <Touchable accessibilityLabel={name} onPress={() => BrowseImages(photos, index)}>
                <RemoteImage source={url} needResize showLoading={false} style={styles.photo} />
              </Touchable>
            )}
          />
          <FoldLink {...photoFold} />
        </View>
      )}
      {papers.length > 0 && (
        <View>
          <Text style={textNormalGrey}>{`${translate('lang_files')} (${papers.length})`}</Text>
          <DocumentListView preview store={{ documents: shownPapers }} />
          <FoldLink {...paperFold} />
        </View>
      )}
    </Section>
  )
})

/**
 * The width comes from the grid's column, and an aspect ratio of 1 makes the height follow it.
 */
const styles = StyleSheet.create({
  part: { gap: AppDimens.space_min, paddingBottom: AppDimens.space_small },
  photo: { width: '100%', aspectRatio: 1, borderRadius: AppDimens.space_min },
})
