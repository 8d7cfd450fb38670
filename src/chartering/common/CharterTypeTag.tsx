import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'

/** Whether a cargo is carried or a vessel hired. */
export const CharterTypeTag = observer(function CharterTypeTag({ isTC }: { isTC: boolean }) {
  return (
    <View style={[styles.tag, isTC && styles.time]}>
      <Text maxFontSizeMultiplier={1.5} style={styles.text}>
        {translate(isTC ? 'CH_type_TC' : 'CH_type_VC')}
      </Text>
    </View>
  )
})

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: AppDimens.space_min,
    paddingVertical: AppDimens.space_2,
    borderRadius: AppDimens.space_least,
    backgroundColor: AppColors.baseColor,
  },
  time: { backgroundColor: AppColors.orange },
  text: {
    fontSize: AppDimens.font_size_small,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
})
