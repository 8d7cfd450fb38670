import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { onReturn, useRefresh } from '@/kit/page/useRefresh'
import { callSearch } from '../callLists'
import { PortAgencyApi } from '../PortAgencyApi'
import { JobCard } from './JobCard'

/** An agency finds a job by its number, vessel, port or owner. */
export default function PDAJobSearch({ navigation }: ScreenProps) {
  const [search] = useState(() =>
    callSearch(PortAgencyApi.searchPdaOrFdaByWords, 'PortAgencyJobSearchHistory'),
  )
  const refresh = () => search.keyword && search.results.refresh()
  useRefresh(refresh, onReturn(navigation))
  return (
    <ListSearchPage
      navigation={navigation}
      search={search}
      renderItem={(row) => <JobCard row={row} namesStatus onChange={refresh} />}
    />
  )
}
