import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import type { Section } from '@/components/lists/SectionIndexList'
import { PortSearchPanel, type PortSearchPanelProps } from '@/components/select/PortSearchPanel'

/** What stands behind the list: ports, countries, nationalities. */
export interface SelectStore<Row> {
  indexArray: { key: string }[]
  hotData: Row[]
  filteredSections: Section<Row>[]
}

export interface SelectPortDialogProps<Row extends object>
  extends Omit<PortSearchPanelProps<Row>, 'finalSections' | 'indexArray' | 'hotData' | 'checkCallBack'> {
  CountryCodeStore: SelectStore<Row>
  onItemSelected?(row: Row, id: string, sections: readonly Section<Row>[]): void
}

/** A searchable list under letters, for a sheet or a screen. It follows its store. */
export const SelectPortDialog = observer(function SelectPortDialog<Row extends object>({
  CountryCodeStore: store,
  onItemSelected,
  ...list
}: SelectPortDialogProps<Row>) {
  return (
    <PortSearchPanel
      {...list}
      finalSections={store.filteredSections}
      indexArray={store.indexArray}
      hotData={store.hotData}
      checkCallBack={onItemSelected}
    />
  )
}) as <Row extends object>(props: SelectPortDialogProps<Row>) => ReactElement
