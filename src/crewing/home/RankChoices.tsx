import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet } from 'react-native'
import { TagView } from '@/components/display/TagGroup'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { PreviewHead } from '@/kit/page/PreviewHead'
import type { CrewingHomeStore } from './CrewingHomeStore'

/** Above the seafarers who fit the user's jobs: for which of them. */
export const RankChoices = observer(function RankChoices({ store }: { store: CrewingHomeStore }) {
  const { ranks, rank, recommended } = store
  if (recommended.list.length === 0 && ranks.length === 0) return null
  return (
    <>
      <PreviewHead title={translate('CW_recommend')} />
      {ranks.length > 1 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.ranks}>
          {ranks.map(({ job_rank_value: name, job_rank_value_id: id }) => (
            <TagView
              key={id}
              data={{ name, checked: id === rank }}
              disabled={false}
              onPress={() => store.setRank(id)}
            />
          ))}
        </ScrollView>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  ranks: {
    gap: AppDimens.space_min,
    paddingTop: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_small,
  },
})
