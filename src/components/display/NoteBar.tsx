/*
 * Shows a hint with an icon, a coloured label and, if the caller passes a handler, a button to
 * close it. The bar holds no state: a press only calls the handler, and the bar goes when the
 * caller renders it again with `noteShow` false. The other exports are the same bar with a
 * placement or a style preset.
 */
import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { ShadowStyle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'

export interface NoteBarProps {
  text?: string
  /** Before the text, in place of "Note". */
  label?: string
  noteShow?: boolean
  /** Closes it: the caller then sets `noteShow`. Without it, the note stays. */
  onPress?: () => void
  /**
   * The width that the text starts from, not a fixed one: it still grows into free room and
   * shrinks in a narrow row.
   */
  textWidth?: number
  /** `row`: with margins; `top`: the same, closed at its corner; `shadow`: floating, without margins. */
  placement?: 'row' | 'top' | 'shadow'
  style?: StyleProp<ViewStyle>
}

/** A hint to the user. */
export const NoteBar = observer(function NoteBar({
  text,
  label = translate('SP_label_note'),
  noteShow = true,
  onPress,
  textWidth,
  placement = 'row',
  style,
}: NoteBarProps) {
  // The margins belong to the bar itself, so a hidden note leaves no gap behind.
  if (!noteShow) return null
  return (
    <View style={[styles.note, placement === 'shadow' ? ShadowStyle : styles.margins, style]}>
      <Picture source={images.snp.ic_note} size={MySize(16)} />
      <Text style={[styles.text, textWidth !== undefined && { flexBasis: textWidth }]}>
        <Text style={styles.label}>{labelled(label)}</Text>
        {text}
      </Text>
      {onPress && (
        <Touchable
          accessibilityLabel={translate('Close')}
          hitSlop={16}
          style={placement === 'top' && styles.top}
          onPress={onPress}
        >
          <Picture source={images.icon.close_gw} size={MySize(16)} />
        </Touchable>
      )}
    </View>
  )
})

/**
 * The caller's props come after the preset, so a `placement` among them wins.
 */
export const ShadowNote = (props: NoteBarProps) => <NoteBar placement="shadow" {...props} />
export const ButtonTopNote = (props: NoteBarProps) => <NoteBar placement="top" {...props} />
/** White, and apart from what is above it. */
export const NoteTipBar = ({ style, ...note }: NoteBarProps) => (
  <NoteBar {...note} style={[styles.tip, style]} />
)

/**
 * `tip` is applied after `margins`: it replaces the bottom margin with 0 and adds one above, while
 * those at the sides stay.
 */
const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    padding: MySize(10),
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.noteBackground,
  },
  margins: { marginHorizontal: MySize(10), marginBottom: MySize(10) },
  tip: { marginTop: MySize(10), marginBottom: 0, backgroundColor: AppColors.white },
  text: { ...textSmallGrey, flexShrink: 1, flexGrow: 1, lineHeight: MySize(18) },
  label: { color: AppColors.noteColor },
  top: { alignSelf: 'flex-start' },
})
