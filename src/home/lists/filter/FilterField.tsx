import { observer } from 'mobx-react-lite'
import { TagGroup } from '@/components/display/TagGroup'
import { FieldRow } from '@/components/inputs/FieldRow'
import { SelectionListStore } from '@/components/select/SelectionList'
import type { FilterOption, FilterSection } from '@/core/api/lists'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { isSelection, type ListFilter } from './ListFilter'

interface Props {
  filter: ListFilter
  section: FilterSection
  navigation: ScreenNavigation
}

/** One thing that a list can be narrowed by: chips, or an entry of a longer list. */
export const FilterField = observer(function FilterField({ filter, section, navigation }: Props) {
  if (!isSelection(section))
    return (
      <TagGroup
        dataValue={section.buttonOptions}
        multiselect={Boolean(section.multiSelectable)}
        onItemPress={() => void filter.narrow(section)}
      />
    )

  const { displayTitle, placeholders, selectionPageTitles, needSearchFunc, textTags, selectedItem } = section
  const entries = section.defaultDataSources?.[0] ?? []
  const open = () => {
    SelectionListStore.setDataSource(entries)
    navigation.navigate('SelectionList', {
      title: selectionPageTitles?.[0] ?? displayTitle,
      textTag: textTags?.[0] ?? 'name',
      searchable: needSearchFunc?.[0],
      onItemSelected: (entry) => filter.choose(section, entry as FilterOption),
    })
  }
  return (
    <FieldRow
      value={selectedItem?.name}
      placeholder={placeholders?.[0] ?? translate('CH_Select')}
      disabled={entries.length === 0}
      style={{ paddingHorizontal: 0 }}
      onPress={open}
    />
  )
})
