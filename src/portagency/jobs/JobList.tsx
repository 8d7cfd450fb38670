import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { type CallListProps, CallListsPage } from '../CallListsPage'
import { JobCard } from './JobCard'
import { ownJobs } from './ownJobs'

const NOTES = {
  O: ['PA_job_open_note'],
  A: ['PA_inProgress_note'],
  V: ['PA_delivered_note'],
  Z: ['PA_completed_note'],
}

/** The port calls that an agency was asked for, by how far they are. */
export default observer(function JobList({ navigation, isEnterFromMe }: CallListProps) {
  return (
    <CallListsPage
      title={translate('lang_Sell_Orders')}
      navigation={navigation}
      isEnterFromMe={isEnterFromMe}
      lists={ownJobs}
      notes={NOTES}
      onSearch={() => navigation.navigate('PDAJobSearch')}
      renderItem={(row, namesStatus) => (
        <JobCard row={row} namesStatus={namesStatus} onChange={ownJobs.renew} />
      )}
      nothing={() => ({ emptyText: translate('PA_no_jobs') })}
    />
  )
})
