import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ShadowStyle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'

const SIZE = 48
/** With so much space below it, the end of a page is not covered. */
export const BELOW_TOP_BUTTON = AppDimens.space_large + SIZE + AppDimens.space_small

/** Above a long page or list: leads back to its top. */
export const TopButton = observer(function TopButton({ onPress }: { onPress(): void }) {
  return (
    <Touchable style={styles.top} onPress={onPress}>
      <Picture source={images.icon.arrow_up} size={18} tintColor={AppColors.baseColor} />
      <Text style={styles.text}>{translate('lang_Top')}</Text>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  top: {
    ...ShadowStyle,
    position: 'absolute',
    right: AppDimens.space_small,
    bottom: AppDimens.space_large,
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: AppColors.white,
  },
  text: { fontSize: AppDimens.font_size_11, color: AppColors.textLabel },
})
