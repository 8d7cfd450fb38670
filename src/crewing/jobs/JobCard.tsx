import { observer } from 'mobx-react-lite'
import { format } from '@/common/dates'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { CheckBox } from '@/components/inputs/CheckBox'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import { jobName, type PostedJob } from './records'

interface Props {
  job: PostedJob
  isTicked: boolean
  onTick(): void
  onEdit(): void
  onDelete(): unknown
}

function salaryOf({ proposedSalary, proposedMaxSalary }: PostedJob) {
  const ends = [proposedSalary, proposedMaxSalary].filter(MyParseFloat)
  return ends.length > 0 ? `USD ${ends.map((amount) => formatCurrency(amount, 0)).join(' - ')}` : undefined
}

/** A job that the user has posted. */
export const JobCard = observer(function JobCard({ job, isTicked, onTick, onEdit, onDelete }: Props) {
  const name = jobName(job)
  return (
    <RecordCard
      title={name}
      end={<CheckBox checked={isTicked} accessibilityLabel={name} onPress={onTick} />}
      actions={[
        { title: translate('Delete'), onPress: onDelete },
        { title: translate('lang_edit'), onPress: onEdit },
      ]}
      onPress={onEdit}
    >
      <InfoRows
        rows={[
          { leftText: translate('Crew_Manning_Monthly_Salary'), rightText: salaryOf(job) },
          { leftText: translate('lang_Vessel_Type'), rightText: job.vesselType },
          { leftText: translate('lang_Nationality'), rightText: job.nationality },
          { leftText: translate('CW_joining_date'), rightText: format(job.joiningDate) },
          job.expireDate && {
            leftText: translate('Crew_Manning_Order_List_expire_At'),
            rightText: format(job.expireDate),
          },
        ]}
      />
    </RecordCard>
  )
})
