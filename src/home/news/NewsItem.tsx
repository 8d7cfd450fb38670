import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { forDisplay } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import type { NewsRecord } from '../HomeApi'

interface Props {
  data: NewsRecord
  onPress: () => void
}

/** A headline with its picture and day. */
export const NewsItem = observer(function NewsItem({ data, onPress }: Props) {
  const { featurePic, subject, content, createdDate } = data
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <RemoteImage source={featurePic} needResize style={styles.picture} />
      <View style={styles.texts}>
        <Text style={styles.headline} numberOfLines={3}>
          {subject ? subject.trim() : content}
        </Text>
        {createdDate && <Text style={styles.day}>{forDisplay(createdDate)}</Text>}
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: AppDimens.margin, backgroundColor: AppColors.white },
  picture: { width: 84, height: 84, borderRadius: 3 },
  texts: { flex: 1, justifyContent: 'space-between' },
  headline: {
    fontSize: AppDimens.font_size_normal,
    lineHeight: AppDimens.font_size_normal * 1.4,
    fontWeight: AppDimens.weight_500,
    color: AppColors.textBlack,
  },
  day: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
})
