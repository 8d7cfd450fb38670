import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n/translate'
import { Touchable } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { textNormalWhite } from '../look/CommonStyles'
import { images } from '../look/images'
import { Picture } from '../look/Picture'

export interface NotificationButtonProps {
  style?: StyleProp<ViewStyle>
  onRightPress?: () => void
  /** Stands in place of the bell. */
  rightSearchText?: string
}

export const NotificationButton = observer(function NotificationButton({
  style,
  onRightPress,
  rightSearchText,
}: NotificationButtonProps) {
  return (
    <Touchable
      accessibilityLabel={rightSearchText || translate('lang_notification')}
      hitSlop={12}
      style={style}
      onPress={onRightPress}
    >
      {rightSearchText ? (
        <Text style={textNormalWhite} maxFontSizeMultiplier={1.4}>
          {rightSearchText}
        </Text>
      ) : (
        <>
          <Picture source={images.icon.alarm} size={20} tintColor={AppColors.white} />
          <View style={styles.dot} />
        </>
      )}
    </Touchable>
  )
})

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: AppColors.redPoint,
  },
})
