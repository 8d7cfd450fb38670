import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { TagView } from '@/components/display/TagGroup'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import type { SearchHistory } from './SearchHistory'

interface SearchedBeforeProps {
  history: SearchHistory
  onChoose(text: string): void
}

/** The earlier searches of a list. Without any there is nothing. */
export const SearchedBefore = observer(function SearchedBefore({ history, onChoose }: SearchedBeforeProps) {
  if (history.entries.length === 0) return null
  return (
    <View style={styles.history}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {translate('lang_History')}
        </Text>
        <ImageButton
          accessibilityLabel={translate('CW_filter_clear')}
          icon={images.icon.delete}
          imageStyle={styles.clear}
          onPress={history.clear}
        />
      </View>
      <View style={styles.texts}>
        {history.entries.map(({ text }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
          <TagView key={index} data={text} disabled={false} onPress={() => onChoose(text)} />
        ))}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  history: {
    gap: AppDimens.space_small,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: cardTitle,
  clear: { width: 20, height: 20 },
  texts: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_least },
})
