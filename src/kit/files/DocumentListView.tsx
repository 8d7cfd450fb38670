import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { getAttachmentIcon } from '@/common/files/kinds'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { DocumentPickButton } from './DocumentPickButton'
import { fileOf, openFile } from './files'

interface ListedFile {
  isUploading?: boolean
  deleted?: number
}

export interface DocumentListViewProps {
  /** A form's documents, or a record's in `{ documents }`. */
  store: { documents?: readonly object[] | null; removeDocument?(index: number): void }
  /** Needs a `DocumentsStore`. */
  isReload?: boolean
  preview?: boolean
  delete?: boolean
  /** Of each row. */
  style?: StyleProp<ViewStyle>
}

/** The files of a record, a row each. A press opens one. */
export const DocumentListView = observer(function DocumentListView({
  store,
  isReload,
  preview,
  delete: removes,
  style,
}: DocumentListViewProps) {
  return store.documents?.map((document: object & ListedFile, index) => {
    if (document.deleted === 1) return null
    const { name, type, path } = fileOf(document)
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: one file may stand there twice
      <View key={`${index} ${path}`} style={[styles.row, style]}>
        <Touchable style={styles.file} onPress={() => openFile(document)}>
          <View>
            <Picture source={images.icon[getAttachmentIcon(type)]} size={30} />
            {document.isUploading && <Spinner style={styles.busy} />}
          </View>
          <Text style={styles.name} numberOfLines={2}>
            {name}
          </Text>
          {preview && <Picture source={images.icon.icon_preview} size={20} />}
        </Touchable>
        {isReload && (
          <DocumentPickButton
            documentObservable={store as DocumentsStore}
            buttonHint={translate('excel_only_limit')}
            accessibilityLabel={translate('BU_Reupload')}
          >
            <Picture source={images.icon.retry} size={20} />
          </DocumentPickButton>
        )}
        {removes && (
          <ImageButton
            icon={images.icon.delete}
            accessibilityLabel={`${translate('lang_delete')} ${name ?? ''}`}
            imageStyle={styles.delete}
            onPress={() => store.removeDocument?.(index)}
          />
        )}
      </View>
    )
  })
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small, minHeight: 48 },
  busy: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
  name: { ...textNormalBlack, flex: 1 },
  delete: { width: 20, height: 20, tintColor: AppColors.red },
})
