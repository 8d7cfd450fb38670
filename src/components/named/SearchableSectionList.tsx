/*
 * Hands its sections to PortSearchPanel as finalSections. Matching by the sub text key is off
 * unless the caller's props, spread later, turn it on.
 */
import type { Section } from '../lists/SectionIndexList'
import { PortSearchPanel, type PortSearchPanelProps } from '../select/PortSearchPanel'

export interface SearchableSectionListProps<Row> extends Omit<PortSearchPanelProps<Row>, 'finalSections'> {
  sections: Section<Row>[]
}

export const SearchableSectionList = <Row extends object>({
  sections,
  ...panel
}: SearchableSectionListProps<Row>) => (
  <PortSearchPanel filterByItemSubTextKey={false} {...panel} finalSections={sections} />
)
