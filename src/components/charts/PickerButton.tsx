/*
 * A pressable text with a picture behind it, the grey down arrow unless another is given.
 */
import { type GestureResponderEvent, StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'

interface PickerButtonProps {
  text: string
  icon?: PictureSource
  /** Fills its row. */
  isWide?: boolean
  onPress(): void
  /**
   * Gets the raw event, from which placeOf can read where the finger is.
   */
  onLongPress?(event: GestureResponderEvent): void
}

/** What a chart is about: its port, grade or period. */
export const PickerButton = ({
  text,
  icon = images.icon.arrow_down_grey,
  isWide,
  onPress,
  onLongPress,
}: PickerButtonProps) => (
  <Touchable style={[styles.button, isWide && styles.wide]} onPress={onPress} onLongPress={onLongPress}>
    <Text numberOfLines={2} style={styles.text}>
      {text}
    </Text>
    <Picture source={icon} size={18} />
  </Touchable>
)

/**
 * The button and its text may both shrink, so a long text wraps to its two lines and is then cut
 * off, while the picture keeps its size. When wide, the text and the picture stand at opposite
 * ends.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: AppDimens.space_4,
    minHeight: 44,
    backgroundColor: AppColors.white,
  },
  wide: { flex: 1, justifyContent: 'space-between' },
  text: { ...textNormalBlack, flexShrink: 1, fontWeight: AppDimens.weight_600 },
})
