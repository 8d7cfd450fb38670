import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { translate } from '@/i18n/translate'
import { type CallListProps, CallListsPage } from '../CallListsPage'
import { callLists } from '../callLists'
import { PortAgencyApi } from '../PortAgencyApi'
import { JobCard } from './JobCard'

const NOTES = {
  O: ['PA_job_open_note'],
  A: ['PA_inProgress_note'],
  V: ['PA_delivered_note'],
  Z: ['PA_completed_note'],
}

/** The port calls that an agency was asked for, by how far they are. */
export default observer(function JobList({ navigation, isEnterFromMe }: CallListProps) {
  const [lists] = useState(() => callLists(PortAgencyApi.getSellOrders))
  return (
    <CallListsPage
      title={translate('lang_Sell_Orders')}
      navigation={navigation}
      isEnterFromMe={isEnterFromMe}
      lists={lists}
      notes={NOTES}
      onSearch={() => navigation.navigate('PDAJobSearch')}
      renderItem={(row, namesStatus) => (
        <JobCard row={row} namesStatus={namesStatus} onChange={lists.renew} />
      )}
      nothing={() => ({ emptyText: translate('PA_no_jobs') })}
    />
  )
})
