import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ThemeBundle } from '@/components/named/ThemeBundle'
import { translate } from '@/i18n/translate'

interface LoadHistoryButtonProps {
  onLoadHistory?: () => void
  isLoadingHistory?: boolean
  /** A key. */
  label?: string
  containerStyle?: StyleProp<ViewStyle>
  wrapperStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  activityIndicatorStyle?: StyleProp<ViewStyle>
}

/** Above the oldest message. It stays as wide as its text while it loads. */
export const LoadHistoryButton = observer(function LoadHistoryButton({
  onLoadHistory,
  isLoadingHistory = false,
  label = 'lang_load_earlier_messages',
  ...look
}: LoadHistoryButtonProps) {
  return (
    <Touchable
      disabled={isLoadingHistory}
      style={[styles.place, look.containerStyle]}
      onPress={onLoadHistory}
    >
      <View style={[styles.pill, look.wrapperStyle]}>
        <Text style={[styles.text, look.textStyle, isLoadingHistory && styles.hidden]}>
          {translate(label)}
        </Text>
        {isLoadingHistory && (
          <Spinner
            size="small"
            color={AppColors.white}
            style={[StyleSheet.absoluteFill, look.activityIndicatorStyle]}
          />
        )}
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  place: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', marginTop: 8 },
  pill: {
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: ThemeBundle.Colors.defaultColor,
  },
  text: { fontSize: AppDimens.font_size_small, color: AppColors.white },
  hidden: { opacity: 0 },
})
