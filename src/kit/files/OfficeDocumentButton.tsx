import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { DocumentPickButton } from './DocumentPickButton'

const MOST = 8

interface OfficeDocumentButtonProps {
  store: DocumentsStore
  title: string
  /** Below the title. */
  nextText?: string
  style?: StyleProp<ViewStyle>
}

/** The row of a form that asks for papers: PDF, Word and Excel files. */
export const OfficeDocumentButton = observer(function OfficeDocumentButton({
  store,
  title,
  nextText,
  style,
}: OfficeDocumentButtonProps) {
  return (
    <DocumentPickButton
      documentObservable={store}
      maxImages={MOST}
      buttonHint={translate('lang_document_only_limit')}
      noWarning
      style={[styles.row, style]}
    >
      <View style={styles.texts}>
        <Text style={textNormalBlack}>
          <Text style={styles.required}>* </Text>
          {title}
        </Text>
        {nextText ? <Text style={textSmallGrey}>{nextText}</Text> : null}
      </View>
      <Picture
        source={images.icon.addattachement}
        size={24}
        tintColor={store.documentCount < MOST ? AppColors.labelColor : AppColors.placeholderColor}
      />
    </DocumentPickButton>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: MySize(59),
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  texts: { flex: 1, gap: AppDimens.space_2 },
  required: { color: AppColors.red },
})
