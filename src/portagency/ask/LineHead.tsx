import { StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'

interface LineHeadProps {
  title: string
  /** Left out for the last one, where one is needed. */
  onDelete?: () => void
}

/** Above what is entered for one cargo or one service. */
export const LineHead = ({ title, onDelete }: LineHeadProps) => (
  <View style={styles.head}>
    <Text style={styles.title}>{title}</Text>
    {onDelete && (
      <ImageButton
        accessibilityLabel={`${translate('lang_delete')} ${title}`}
        icon={images.icon.icon_delete}
        onPress={onDelete}
      />
    )}
  </View>
)

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
    paddingHorizontal: AppDimens.margin,
  },
  title: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
})
