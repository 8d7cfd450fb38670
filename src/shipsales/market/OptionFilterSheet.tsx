import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TagView } from '@/components/display/TagGroup'
import { AppDimens } from '@/components/look/AppDimens'
import { Sheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import { FilterSheet } from '@/kit/lists/FilterSheet'
import { Section } from '@/kit/page/Section'
import { nameOf } from './filterNames'
import type { FilterGroup, OptionFilter } from './OptionFilter'

interface OptionsProps<Id extends string> {
  filter: OptionFilter<Id>
}

interface SheetProps<Id extends string> extends OptionsProps<Id> {
  /** A press beside the sheet takes what is ticked. */
  appliesBeside?: boolean
}

/** What a list can be narrowed by: all of it from the side, or from below the one thing that was pressed. */
export const OptionFilterSheet = observer(function OptionFilterSheet<Id extends string>({
  filter,
  appliesBeside,
}: SheetProps<Id>) {
  const { groups, only, isOpen, isInstant, close } = filter
  const alone = groups.find(({ id }) => id === only)
  const foot = !isInstant && (
    <ActionBar
      actions={[
        { title: translate('lang_reset'), onPress: filter.reset },
        { title: translate('lang_OK'), onPress: filter.apply },
      ]}
    />
  )
  return (
    <>
      <FilterSheet visible={isOpen && !alone} onClose={close} foot={foot}>
        {groups.map((group) => (
          <Section key={group.id} padded title={translate(group.title)}>
            <Options filter={filter} group={group} />
          </Section>
        ))}
      </FilterSheet>
      <Sheet
        visible={isOpen && Boolean(alone)}
        title={alone && translate(alone.title)}
        onClose={close}
        onBeside={appliesBeside ? filter.apply : undefined}
      >
        <ScrollView contentContainerStyle={styles.alone}>
          {alone && <Options filter={filter} group={alone} />}
        </ScrollView>
        {foot}
      </Sheet>
    </>
  )
}) as <Id extends string>(props: SheetProps<Id>) => ReactNode

export const Options = observer(function Options<Id extends string>({
  filter,
  group,
}: OptionsProps<Id> & { group: FilterGroup<Id> }) {
  return (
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
  )
}) as <Id extends string>(props: OptionsProps<Id> & { group: FilterGroup<Id> }) => ReactNode

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
  alone: { paddingHorizontal: AppDimens.space, paddingBottom: AppDimens.space },
})
