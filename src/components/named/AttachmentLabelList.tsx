/*
 * Lists files as rows with an icon for their type, and opens one when it is pressed. What a press
 * does is settled per row: the parent's own handler comes first, then the attachment browser if
 * there is navigation to reach it. The component keeps no state and changes nothing in the
 * records.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { getAttachmentIcon } from '@/common/files/kinds'
import { browseAttachment } from '@/common/pages'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Touchable } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images as pictures } from '../look/images'
import { Picture } from '../look/Picture'

export interface LabelledFile {
  name?: string
  /** Shown in place of the name. */
  desc?: string
  /**
   * Chooses the icon and goes along to the browser, unless parserFileName supplies another.
   */
  type?: string
  path?: string
}

export interface AttachmentLabelListProps<File extends LabelledFile> {
  files?: readonly File[] | null
  /** What the user can leaf through when a picture is opened. */
  images?: Parameters<typeof browseAttachment>[0]['images']
  /** In place of opening the file. */
  onItemPress?: (index: number, file: File) => void
  /** For records that name their file otherwise. */
  parserFileName?: (index: number, file: File) => { name?: string; type?: string }
  /**
   * Without this and without onItemPress the rows are shown but cannot be pressed.
   */
  navigation?: Pick<ScreenNavigation, 'navigate'>
  style?: StyleProp<ViewStyle>
}

/** Files to look at, one in a line. */
export function AttachmentLabelList<File extends LabelledFile>({
  files,
  images,
  onItemPress,
  parserFileName,
  navigation,
  style,
}: AttachmentLabelListProps<File>) {
  // Null, missing and empty lists draw nothing at all, not even the styled frame.
  if (!files?.length) return null
  return (
    <View style={style}>
      {files.map((file, index) => {
        // A parsed result replaces name and type together: if it lacks a name, the record's own is
        // not used. Without a parser, an empty desc falls back to name.
        const { name, type } = parserFileName?.(index, file) ?? {
          name: file.desc || file.name,
          type: file.type,
        }
        // A file without a name opens under the general attachment label.
        const open = () =>
          browseAttachment({
            navigation,
            title: name || translate('lang_Attachment_label'),
            type,
            path: file.path,
            images,
          })
        // Stays undefined when there is neither a handler nor navigation, which disables the row
        // below.
        const press = onItemPress ? () => onItemPress(index, file) : navigation && open
        // The key joins path and name, so two files may share one of them but not both. The
        // dividing line is drawn above each row except the first.
        return (
          <Touchable
            key={`${file.path} ${name}`}
            disabled={!press}
            style={[styles.row, index > 0 && styles.line]}
            onPress={press}
          >
            <Picture source={pictures.icon[getAttachmentIcon(type)]} size={30} />
            <Text style={styles.name} numberOfLines={2}>
              {name}
            </Text>
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingVertical: 8 },
  line: { borderTopWidth: AppDimens.line, borderTopColor: AppColors.line },
  name: { flex: 1, fontSize: AppDimens.font_size_normal, color: AppColors.textBlack },
})
