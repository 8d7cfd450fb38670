import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'

const muteTime = (end?: number | string) =>
  format(end, isChinese() ? 'YYYY-MM-DD HH:mm:ss' : 'DD MMM YYYY,HH:mm:ss')

/** The group has been silenced by the operator. */
export const SuspensionBanner = observer(function SuspensionBanner({ until }: { until?: number | string }) {
  return (
    <View style={[styles.banner, styles.warning]} accessibilityRole="alert">
      <Picture source={images.icon.warning} size={20} />
      <Text style={styles.text}>{translate('IM_forbidden_group').replace('{0}', muteTime(until))}</Text>
    </View>
  )
})

/** Offers to call the platform's own people into the chat. */
export const CustomerServiceBar = observer(function CustomerServiceBar({ onApply }: { onApply: () => void }) {
  return (
    <View style={styles.banner}>
      <Picture source={images.im.im_customer_service()} size={20} />
      <Text style={styles.text}>{translate('IM_Chartering_Harborly_Customer_Service')}</Text>
      <TextButton
        buttonText={translate('IM_Apply')}
        color={AppColors.baseColor}
        fontSize={AppDimens.font_size_normal}
        textStyle={styles.apply}
        onPress={onApply}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingHorizontal: MySize(14),
    paddingVertical: 8,
    backgroundColor: AppColors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  warning: { backgroundColor: AppColors.noteBackground },
  text: { flex: 1, fontSize: MySize(13), color: AppColors.grey2 },
  apply: { fontWeight: AppDimens.weight_600 },
})
