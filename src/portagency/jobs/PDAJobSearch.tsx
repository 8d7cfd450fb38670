import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { callSearch } from '../callLists'
import { FoundCount } from '../FoundCount'
import { PortAgencyApi } from '../PortAgencyApi'
import { JobCard } from './JobCard'

/** An agency finds a job by its number, vessel, port or owner. */
export default function PDAJobSearch({ navigation }: ScreenProps) {
  const [search] = useState(() =>
    callSearch(PortAgencyApi.searchPdaOrFdaByWords, 'PortAgencyJobSearchHistory'),
  )
  return (
    <ListSearchPage
      navigation={navigation}
      search={search}
      ListHeaderComponent={<FoundCount pages={search.results} />}
      renderItem={(row) => <JobCard row={row} namesStatus onChange={search.renew} />}
    />
  )
}
