import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'

interface Props {
  title: string
  subtitle?: string
  /** Opens all of them. */
  onMore?(): void
}

/** Above a few of a kind. */
export const PreviewHead = observer(function PreviewHead({ title, subtitle, onMore }: Props) {
  return (
    <View style={styles.head}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={cardTitle}>
          {title}
        </Text>
        {subtitle && <Text style={textSmallGrey}>{subtitle}</Text>}
      </View>
      {onMore && (
        <TextButton
          buttonText={translate('lang_View_More')}
          color={AppColors.baseColor}
          fontSize={AppDimens.font_size_normal}
          style={styles.more}
          onPress={onMore}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
    marginTop: AppDimens.space,
    paddingHorizontal: AppDimens.space_small,
  },
  texts: { flex: 1, gap: AppDimens.space_2 },
  more: { minHeight: 44, justifyContent: 'center' },
})
