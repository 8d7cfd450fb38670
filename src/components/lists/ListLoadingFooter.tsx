import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { useRetry } from '@/components/media/useRetry'
import { translate } from '@/i18n/translate'

interface FooterProps {
  text?: string
}

const Loading = observer(function ListLoadingFooter({ text = translate('loading_more') }: FooterProps) {
  return (
    <View style={styles.footer} aria-live="polite">
      <Spinner size="small" />
      <Text style={styles.text}>{text}</Text>
    </View>
  )
})

const BottomLine = observer(function BottomLine({
  text = translate('mobile_common_noMoreData'),
}: FooterProps) {
  return (
    <View style={styles.footer}>
      <View style={styles.line} />
      <Text style={styles.text}>{text}</Text>
      <View style={styles.line} />
    </View>
  )
})

/** Below a list while its next page loads; `bottomLineView()` stands there after the last one. */
export const ListLoadingFooter = Object.assign(Loading, {
  bottomLineView: (text?: string) => <BottomLine text={text} />,
})

/** The next page failed: a press tries again. */
export const ListFailedFooter = observer(function ListFailedFooter({
  text = translate('reload_data'),
  onPress,
}: FooterProps & { onPress?: () => void }) {
  useRetry(Boolean(onPress), () => onPress?.())
  return (
    <Touchable style={styles.footer} onPress={onPress}>
      <Text style={[styles.text, styles.retry]}>{text}</Text>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
    paddingHorizontal: AppDimens.space,
    paddingVertical: AppDimens.space_min,
  },
  text: { ...textSmallGrey, textAlign: 'center', flexShrink: 1 },
  retry: { color: AppColors.baseColor },
  line: { width: 32, height: StyleSheet.hairlineWidth, backgroundColor: AppColors.border },
})
