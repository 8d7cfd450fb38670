import { useEffect } from 'react'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { SelectionBody } from '../select/SelectionBody'

/** The pause in typing before the caller searches. */
const SEARCH_DELAY = 1200

export interface SearchSelectParams {
  headerTitle?: string
  data?: Record<string, unknown>[]
  itemTextKey: string
  searchHint?: string
  onSearch?(text: string): void
  onSubmitEditing?(): void
  selectCallBack(row: Record<string, unknown>): void
  /** Receives the screen's navigation, to replace `data` with what a search found. */
  setNavigation?(navigation: ScreenNavigation): void
}

/** A search whose results the caller supplies. */
export default function SearchSelectScreen({ navigation, route }: ScreenProps<SearchSelectParams>) {
  const { headerTitle, data, itemTextKey, selectCallBack, ...params } = route.params
  // biome-ignore lint/correctness/useExhaustiveDependencies: called once
  useEffect(() => params.setNavigation?.(navigation), [])
  return (
    <SelectionBody
      title={headerTitle}
      navigation={navigation}
      rows={data}
      textOf={(row) => String(row[itemTextKey] ?? '')}
      search={{
        hint: params.searchHint,
        searchDelay: SEARCH_DELAY,
        onValueChange: (text) => params.onSearch?.(text),
        onSubmitEditing: params.onSubmitEditing,
      }}
      onSelect={(row) => selectCallBack({ ...row })}
    />
  )
}
