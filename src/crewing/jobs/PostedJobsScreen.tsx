import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ActionBar } from '@/components/buttons/ActionBar'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { openChoice } from '@/components/overlay/openChoice'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onEvent, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { JobAction } from '../CrewingApi'
import { TickAll } from '../ticks/TickAll'
import { JobCard } from './JobCard'
import { CLOSED, JOB_POSTED, PostedJobs } from './PostedJobs'
import { jobName, type PostedJob } from './records'

export interface PostedJobsParams {
  /** The tab that opens. */
  index?: number
  keyword?: string
}

const TABS = ['lang_My_Open_Jobs', 'lang_My_Expired_Jobs', 'lang_My_Closed_Jobs']

/** Keys of their names. */
const ACTIONS: [JobAction, string][] = [
  ['jobExtend', 'Extended'],
  ['jobClosed', 'Close'],
  ['jobDeleted', 'Delete'],
]
const DELETE = ACTIONS.slice(-1)

async function choose(actions: typeof ACTIONS, title?: string) {
  const options = ['lang_Cancelled', ...actions.map(([, name]) => name)].map(translate)
  const index = await openChoice({ options, title, cancel: 0, destructive: actions.length })
  return index ? actions[index - 1]?.[0] : undefined
}

/** The jobs that the user has posted, by their state. */
export default observer(function PostedJobsScreen({
  navigation,
  route,
}: ScreenProps<PostedJobsParams | undefined>) {
  const { index, keyword } = route.params ?? {}
  const [store] = useState(() => new PostedJobs(keyword, Number(index) || 0))
  useRefresh(store.reload, onReturn(navigation), onEvent(JOB_POSTED))
  const { lists, ticks, rows } = store

  const update = async () => {
    if (!store.hasChosen()) return
    const action = await choose(lists.selected === CLOSED ? DELETE : ACTIONS)
    if (action) await store.update(action)
  }
  const remove = async (job: PostedJob) => {
    const action = await choose(DELETE, jobName(job))
    if (action) await store.update(action, [job])
  }
  return (
    <>
      <HeaderBar
        title={translate('ME_mybusiness_biz_MyPostedJob_title')}
        navigation={navigation}
        rightText={translate('ME_mybusiness_biz_PostJob_title')}
        rightTextStyle={{ fontWeight: 'bold' }}
        onRightPress={() => navigation.navigate('PostJobScreen')}
      />
      <PageContainer avoidKBcover>
        <SearchInputBar
          value={keyword}
          hint={translate('lang_search')}
          searchDelay={800}
          onValueChange={store.search}
        />
        <StatusListsView
          lists={lists}
          titles={TABS}
          onSelect={store.select}
          list={(tab) => ({
            renderItem: (job) => (
              <JobCard
                job={job}
                isTicked={ticks.has(job)}
                onTick={() => ticks.toggle(job, lists.pages[tab]?.list ?? [])}
                onEdit={() => navigation.navigate('PostJobScreen', { data: { id: job.id } })}
                onDelete={() => remove(job)}
              />
            ),
            ListHeaderComponent: <TickAll ticks={ticks} rows={lists.pages[tab]?.list ?? []} />,
          })}
        />
        <ActionBar
          actions={[{ title: translate('lang_Update_Status'), disabled: rows.length === 0, onPress: update }]}
        />
      </PageContainer>
    </>
  )
})
