import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images } from '../look/images'
import { Picture, type PictureSource } from '../look/Picture'
import { Touchable, type TouchableProps } from './Touchable'

export interface AddButtonProps extends Pick<TouchableProps, 'onPress' | 'disabled' | 'style'> {
  title: string
  icon?: PictureSource
}

/** Adds a line or a file to a form, and leaves the eye to the button that sends it. */
export const AddButton = ({ title, icon = images.icon.plus, style, ...press }: AddButtonProps) => (
  <Touchable {...press} style={[styles.button, style, press.disabled && styles.disabled]}>
    <Picture source={icon} size={20} tintColor={AppColors.baseColor} />
    <Text style={styles.title}>{title}</Text>
  </Touchable>
)

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
    marginTop: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_small,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: AppColors.lineBlue,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  disabled: { opacity: 0.5 },
  title: { flexShrink: 1, fontSize: AppDimens.font_size_normal, color: AppColors.baseColor },
})
