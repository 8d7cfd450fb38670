import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TagView } from '@/components/display/TagGroup'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { FilterSheet } from '@/kit/lists/FilterSheet'
import { Section } from '@/kit/page/Section'
import { nameOf } from './filterNames'
import type { OptionFilter } from './OptionFilter'

/** What a list can be narrowed by: all of it, or the one thing that was pressed. */
export const OptionFilterSheet = observer(function OptionFilterSheet<Id extends string>({
  filter,
}: {
  filter: OptionFilter<Id>
}) {
  return (
    <FilterSheet
      visible={filter.isOpen}
      onClose={filter.close}
      foot={
        !filter.isInstant && (
          <ActionBar
            actions={[
              { title: translate('lang_reset'), onPress: filter.reset },
              { title: translate('lang_OK'), onPress: filter.apply },
            ]}
          />
        )
      }
    >
      {filter.shownGroups.map((group) => (
        <Section key={group.id} padded title={translate(group.title)}>
          <View style={styles.options}>
            {group.isSingle && (
              <TagView
                disabled={false}
                data={{ name: translate('lang_All'), checked: !filter.ticked[group.id]?.length }}
                onPress={() => filter.tickAll(group)}
              />
            )}
            {group.options.map((option) => (
              <TagView
                key={option.value}
                disabled={false}
                data={{ name: nameOf(option), checked: filter.isTicked(group.id, option.value) }}
                onPress={() => filter.toggle(group, option.value)}
              />
            ))}
          </View>
        </Section>
      ))}
    </FilterSheet>
  )
}) as <Id extends string>(props: { filter: OptionFilter<Id> }) => React.ReactNode

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
})
