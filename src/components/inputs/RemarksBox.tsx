import { observer } from 'mobx-react-lite'
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { TextBox, type TextBoxProps } from './TextBox'

export interface RemarksBoxProps extends Omit<TextBoxProps, 'style' | 'clear' | 'counter'> {
  title?: string
  isRequired?: boolean
  /** The required mark follows the title. */
  isRightRequired?: boolean
  remarksTitleStyle?: StyleProp<TextStyle>
  placeholderTextColor?: ColorValue
  style?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
}

/** Several lines of text, with a counter when they can be changed. */
export const RemarksBox = observer(function RemarksBox({
  title,
  isRequired,
  isRightRequired,
  remarksTitleStyle,
  placeholder = translate('lang_remarks'),
  maxLength = 500,
  style,
  inputStyle,
  ...input
}: RemarksBoxProps) {
  return (
    <View style={[styles.box, style]}>
      {title ? (
        <Text aria-hidden style={[styles.title, remarksTitleStyle]}>
          {isRequired && <Text style={styles.mark}>* </Text>}
          {title}
          {isRightRequired && <Text style={styles.mark}> *</Text>}
        </Text>
      ) : null}
      <View style={styles.frame}>
        {isRequired && !title && <Text style={styles.mark}>* </Text>}
        <TextBox
          accessibilityLabel={title || placeholder}
          placeholder={placeholder}
          required={isRequired || isRightRequired}
          {...input}
          multiline
          maxLength={maxLength}
          counter={Boolean(input.onChangeText)}
          style={[styles.input, inputStyle]}
        />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  box: { gap: AppDimens.space_min, padding: AppDimens.margin, backgroundColor: AppColors.white },
  // As above any field.
  title: { ...textSmallGrey, color: AppColors.labelColor },
  mark: { color: AppColors.asteriskRed },
  frame: {
    flexDirection: 'row',
    padding: AppDimens.space_small,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  input: { flexGrow: 1, minHeight: MySize(64) },
})
