import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { Touchable } from '@/components/buttons/Touchable'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { previewImages } from '@/components/named/previewImages'
import { translate } from '@/i18n/translate'
import { type ImageSection, ImageViewerStore, shownIn } from './ImageViewerStore'
import { Thumbnail, tile } from './Thumbnail'

/** Observable: the section keeps there whether it is open. */
export interface CollapsibleImages extends ImageSection {
  description?: string
  isRequired?: boolean
  isCollapsible?: boolean
  isCollapsed?: boolean
  documentObservable: DocumentsStore
}

interface Props {
  sectionData: CollapsibleImages
  /** All sections of the form, and the place of this one: the viewer leafs through all their pictures. */
  data: readonly ImageSection[]
  sectionIndex: number
  /** "remoteUri" for pictures that are stored already. */
  documentUriKey?: 'uri' | 'remoteUri'
}

const Tiles = observer(function Tiles({ sectionData, data, sectionIndex, documentUriKey }: Props) {
  const { documentObservable: store, display = '' } = sectionData
  return (
    <View style={styles.tiles}>
      {!store.documentQuantityLimitExceeded && (
        <Touchable style={[tile.picture, tile.add]} onPress={() => void store.pickPhotosAndUpload()}>
          <Picture source={images.icon.addattachement} size={24} />
          <Text style={styles.add}>{translate('SP_Add_Picture')}</Text>
        </Touchable>
      )}
      {shownIn(sectionData).map((document, imageIndex) => (
        <Thumbnail
          key={document.uri}
          document={document}
          uriKey={documentUriKey}
          label={`${display} ${imageIndex + 1}`}
          onOpen={() => previewImages(new ImageViewerStore({ data, labelIndex: sectionIndex, imageIndex }))}
          onRetry={() => void store.retryUploadDocument(document.uri)}
          onRemove={() => store.removeDocument(store.documents.indexOf(document))}
        />
      ))}
    </View>
  )
})

/** The pictures of one kind in a form, such as those of the deck. */
export const CollapsibleImageSection = observer(function CollapsibleImageSection(props: Props) {
  const { sectionData } = props
  const { display, description, isRequired, isCollapsible = true, documentObservable: store } = sectionData
  const isOpen = !(isCollapsible && sectionData.isCollapsed)
  const turn = () =>
    runInAction(() => {
      sectionData.isCollapsed = isOpen
    })
  return (
    <View style={styles.card}>
      <Touchable
        disabled={!isCollapsible}
        aria-expanded={isCollapsible ? isOpen : undefined}
        style={styles.head}
        onPress={turn}
      >
        <View style={styles.texts}>
          <Text style={styles.title}>
            {`${display} (${store.documentCount}/${store.maxAllImages})`}
            {isRequired && <Text style={styles.mark}> *</Text>}
          </Text>
          {description ? <Text style={textSmallGrey}>{description}</Text> : null}
        </View>
        {isCollapsible && (
          <RotatingImage source={images.icon.next} style={styles.arrow} rotate={isOpen} endDeg="90deg" />
        )}
      </Touchable>
      {isOpen && <Tiles {...props} />}
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min, minHeight: 48 },
  texts: { flex: 1, gap: AppDimens.space_2, paddingVertical: AppDimens.space_min },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  mark: { color: AppColors.asteriskRed },
  arrow: { width: 17, height: 17 },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    // Four fit beside each other on most phones.
    columnGap: MySize(7),
    rowGap: MySize(12),
    paddingTop: AppDimens.space_min,
    paddingBottom: AppDimens.space,
  },
  add: { ...textSmallGrey, textAlign: 'center' },
})
