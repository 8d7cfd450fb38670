import { observer } from 'mobx-react-lite'
import {
  type ImageStyle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalGrey, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { translate } from '@/i18n/translate'
import { DocumentPickButton } from './DocumentPickButton'
import { Thumbnail, tile } from './Thumbnail'

export interface ImageAttachmentCardProps {
  documentObservable: DocumentsStore
  /** In all, and in one pick. */
  maxImages?: number
  maxImgPick?: number
  headerTitleText?: string
  headerTitleStyle?: StyleProp<TextStyle>
  hasTitle?: boolean
  noWarning?: boolean
  contain?: StyleProp<ViewStyle>
  imgStyle?: StyleProp<ImageStyle>
}

/** Pictures that go with a form, such as a review, and how many there may be. */
export const ImageAttachmentCard = observer(function ImageAttachmentCard({
  documentObservable: store,
  maxImages = 4,
  maxImgPick = 3,
  hasTitle = true,
  ...props
}: ImageAttachmentCardProps) {
  const { documents, documentCount: count, titleName } = store
  const isFull = count >= maxImages
  const title = props.headerTitleText || (titleName ? translate(titleName) : translate('SS_what_to_purchase'))
  return (
    <View style={[styles.card, props.contain]}>
      {hasTitle && (
        <Text style={[styles.title, props.headerTitleStyle]}>
          {`${title} `}
          <Text style={[styles.count, isFull && styles.full]}>{`(${count}/${maxImages})`}</Text>
        </Text>
      )}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {!isFull && (
          <DocumentPickButton
            documentObservable={store}
            maxImages={Math.min(maxImages - count, maxImgPick)}
            buttonHint={translate('excel_only_limit')}
            enablePickingDocuments={false}
            noWarning={props.noWarning}
            accessibilityLabel={translate('upload_pictures')}
            style={[tile.picture, tile.add]}
          >
            <Picture source={images.icon.addattachement} size={24} />
            <Text style={textSmallGrey}>{`${count}/${maxImages}`}</Text>
          </DocumentPickButton>
        )}
        {documents.map((document, index) => (
          <Thumbnail
            key={document.uri}
            document={document}
            style={props.imgStyle}
            label={`${title} ${index + 1}`}
            onOpen={() => BrowseImages(documents, index)}
            onRetry={() => void store.retryUploadDocument(document.uri)}
            onRemove={() => store.removeDocument(index)}
          />
        ))}
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    gap: AppDimens.space_4,
    padding: AppDimens.margin,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  title: cardTitle,
  count: { ...textNormalGrey, fontWeight: AppDimens.weight_400 },
  full: { color: AppColors.red },
  // The buttons that remove stand out of the pictures.
  strip: { gap: AppDimens.space_small, paddingTop: AppDimens.space_min, paddingRight: AppDimens.space_min },
})
