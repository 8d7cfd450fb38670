/*
 * Filters the rows by the typed text before AlphabetSectionList puts them on the screen. The text
 * lives here and changes through the search bar, which shows only with searchEnable.
 */
import { type ReactElement, useState } from 'react'
import { matches } from '@/common/pinyin'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { PageContainer } from '@/components/page/PageContainer'
import { AlphabetSectionList, type AlphabetSectionListProps } from './AlphabetSectionList'

export interface SearchableAlphabetListProps<Row extends object>
  extends Pick<AlphabetSectionListProps<Row>, 'data' | 'renderItem' | 'onItemPress'> {
  /**
   * Used here for the search and also passed on to the list with the remaining props.
   */
  textPropertyName: string
  /** The field of the dialling code, without its "+". */
  phonecodePropertyName?: string
  searchEnable?: boolean
  searchHint?: string
}

/** The body of a screen with records under letters, searched by name or by dialling code. */
export function SearchableAlphabetList<Row extends object>({
  data = [],
  phonecodePropertyName = '',
  searchEnable,
  searchHint,
  ...list
}: SearchableAlphabetListProps<Row>): ReactElement {
  const [text, setText] = useState('')
  // A row stays when either its name or its code matches. A code field of 47 is compared as "+47";
  // a missing field leaves a bare "+".
  const found = data.filter((row) => {
    const fields = row as Record<string, unknown>
    return (
      matches(fields[list.textPropertyName], text) || matches(`+${fields[phonecodePropertyName] ?? ''}`, text)
    )
  })
  return (
    <PageContainer>
      {searchEnable && <SearchInputBar hint={searchHint} onValueChange={setText} />}
      <AlphabetSectionList {...list} data={found} />
    </PageContainer>
  )
}
