import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { ListSearch } from '@/kit/lists/ListSearch'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { onReturn, useRefresh } from '@/kit/page/useRefresh'
import { PortAgencyApi } from '../PortAgencyApi'
import type { CallRow } from '../records'
import { JobCard } from './JobCard'

async function findJobs(keyword: string, { page: pageIndex }: { page: number }) {
  const pagination = { pageIndex, pageSize: 10 }
  const answer = await PortAgencyApi.searchPdaOrFdaByWords({ status: 'ALL', keyword, pagination })
  const { list: rows = [], pagination: found } = answer.data ?? {}
  return isDone(answer) ? { rows, total: found?.recordCount } : undefined
}

/** An agency finds a job by its number, vessel, port or owner. */
export default function PDAJobSearch({ navigation }: ScreenProps) {
  const [search] = useState(
    () =>
      new ListSearch<CallRow>(findJobs, new SearchHistory('PortAgencyJobSearchHistory'), {
        idOf: ({ rfqId }) => rfqId,
      }),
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
