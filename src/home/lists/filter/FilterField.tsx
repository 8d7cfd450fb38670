/*
 * Draws one section of a filter either as chips or as a row that opens a list to choose from. Both
 * ways hand the section itself back to the shared ListFilter, which changes it in place, and the
 * observer redraws.
 */
import { observer } from 'mobx-react-lite'
import { TagGroup } from '@/components/display/TagGroup'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openSelection } from '@/components/select/openSelection'
import type { FilterSection } from '@/core/api/lists'
import { translate } from '@/i18n/translate'
import { isSelection, type ListFilter } from './ListFilter'

interface Props {
  filter: ListFilter
  section: FilterSection
}

/** One thing that a list can be narrowed by: chips, or an entry of a longer list. */
export const FilterField = observer(function FilterField({ filter, section }: Props) {
  // narrow() is not told which chip was pressed: it reads the checked marks, so these must be set
  // on the section's own options before it runs.
  if (!isSelection(section))
    return (
      <TagGroup
        dataValue={section.buttonOptions?.filter(({ name }) => name)}
        multiselect={Boolean(section.multiSelectable)}
        onItemPress={() => void filter.narrow(section)}
      />
    )

  const { displayTitle, placeholders, selectionPageTitles, needSearchFunc, textTags, selectedItem } = section
  // While a country waits for its region, defaultDataSources is [], so entries is empty and the
  // row stays disabled.
  const entries = section.defaultDataSources?.[0] ?? []
  const open = async () => {
    const entry = await openSelection({
      title: selectionPageTitles?.[0] ?? displayTitle ?? '',
      rows: entries,
      textTag: textTags?.[0] ?? 'name',
      searchable: needSearchFunc?.[0],
    })
    // Without an entry the old choice stays, and so do the places below it, which choose() would
    // empty.
    if (entry) filter.choose(section, entry)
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
