/*
 * Shows photos on a page of their own, in titled sections of two columns, and opens the
 * full-screen viewer at the photo that was pressed. The photos come with the route or are fetched
 * by the id of a vessel; both go through the same loader, so the page below does not need to know
 * which it was. The viewer gets the whole list and not just the section, so a place in a section
 * has to be turned into a place in the list.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { RemoteImage } from '@/components/media/RemoteImage'
import { EmptyView } from '@/components/page/EmptyView'
import { Loaded } from '@/components/page/Loaded'
import { BrowseImages } from '@/core/feedback/imageViewer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { pictureGroups } from '../market/pictureGroups'
import { usePhotoLabels } from '../market/usePhotoLabels'
import type { VesselPhoto } from '../records'
import { SNPApi } from '../SNPApi'

export interface PicturesParams {
  /** Of a vessel for sale. */
  id?: string
  /** These, in place of hers. */
  images?: VesselPhoto[]
}

/**
 * Images that were passed win, even if there is an id as well. With neither, the answer is still a
 * success without photos, so the page comes to its empty view and no request is sent.
 */
const read = async ({ id, images }: PicturesParams): Promise<Result<{ vesselImages?: VesselPhoto[] }>> =>
  images || !id
    ? { errorCode: ErrorCode.SUCCESS, data: { vesselImages: images } }
    : SNPApi.getVesselDetail(id)

/** The photos of a vessel, under what they show. */
export default observer(function AllPicturesScreen({
  navigation,
  route: { params = {} },
}: ScreenProps<PicturesParams | undefined>) {
  // The initializer runs once per mounted screen, so the loaded photos survive a redraw.
  const [vessel] = useState(() => new Loaded(read))
  const nameOf = usePhotoLabels()
  useRefresh(() => vessel.load(params), onOpen)
  return (
    <RecordPage title={translate('SP_vessel_details_photo')} navigation={navigation} store={vessel}>
      {({ vesselImages: photos = [] }) =>
        photos.length === 0 ? (
          <EmptyView icon={images.snp.no_ship} title={translate('lang_text_noresult')} />
        ) : (
          pictureGroups(photos).map((group) => {
            const [first] = group
            // A group without photos has neither a label nor a place in the list.
            if (!first) return null
            // Where the section begins in the whole list. With a first group of 3 photos and a
            // second of 2 behind it, the second has 3 here, and its tile at index 1 opens photo 4.
            // This holds while the photos of a group lie side by side in the list and are the same
            // objects, as indexOf compares by identity. It also serves as the key of the section.
            const before = photos.indexOf(first)
            const title = nameOf(first.labelKey)
            return (
              <Section key={before} padded title={`${title} (${group.length})`}>
                <GridLayout
                  flat={false}
                  square={false}
                  numColumns={2}
                  data={group}
                  renderItem={({ item: { imagePath }, index }) => (
                    <Touchable
                      accessibilityLabel={`${title} ${index + 1}`}
                      onPress={() => BrowseImages(photos, before + index, { title })}
                    >
                      <RemoteImage source={imagePath} needResize style={styles.photo} />
                    </Touchable>
                  )}
                />
              </Section>
            )
          })
        )
      }
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  photo: { width: '100%', height: AppDimens.MySize(108), borderRadius: AppDimens.space_min },
})
