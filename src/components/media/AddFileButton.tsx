import { StyleSheet, Text } from 'react-native'
import { Touchable, type TouchableProps } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images } from '../look/images'
import { Picture } from '../look/Picture'

export interface AddFileButtonProps extends Pick<TouchableProps, 'onPress' | 'disabled'> {
  title: string
}

export const AddFileButton = ({ title, ...press }: AddFileButtonProps) => (
  <Touchable {...press} style={[styles.button, press.disabled && styles.disabled]}>
    <Picture source={images.icon.addattachement} size={20} />
    <Text style={styles.title}>{title}</Text>
  </Touchable>
)

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: AppColors.baseColor,
    borderRadius: AppDimens.radius,
  },
  disabled: { opacity: 0.5 },
  title: { flexShrink: 1, fontSize: AppDimens.font_size_normal, color: AppColors.baseColor },
})
