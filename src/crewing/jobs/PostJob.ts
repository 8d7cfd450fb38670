import { makeAutoObservable } from 'mobx'
import { DISPLAY_DATE, format, isOver } from '@/common/dates'
import { once } from '@/common/once'
import { valuesOf } from '@/common/said'
import { Check } from '@/components/forms/Check'
import type { FieldConfig, SelectorField } from '@/components/forms/FieldConfig'
import { FormStore } from '@/components/forms/FormStore'
import { checkFields, collectFields, loadFields } from '@/components/forms/FormWidgets'
import { type KeptFields, keptFields, takeFieldsBack } from '@/components/forms/keptFields'
import { Loaded } from '@/components/page/Loaded'
import { DeviceEvents } from '@/core/events/Emitter'
import { SingleAlert } from '@/core/feedback/alerts'
import { isDone } from '@/core/request/ErrorCode'
import type { Lasting } from '@/core/user/useWritten'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { CrewingApi } from '../CrewingApi'
import { JOB_POSTED } from './PostedJobs'
import type { JobChoice, JobForm } from './records'

interface Choices {
  ranks: JobChoice[]
  vesselTypes: JobChoice[]
  nationalities: JobChoice[]
}

const choice = (destKey: string, label: string, idKey: keyof JobForm, rows: JobChoice[]): SelectorField => ({
  component: 'SelectorItem',
  naviName: 'SelectionList',
  destKey,
  label,
  srcKey: 'value',
  keysMap: [{ src: 'id', des: idKey }],
  naviInitFun: () => rows,
})

const fieldsOf = ({ ranks, vesselTypes, nationalities }: Choices): FieldConfig[] => [
  { ...choice('rank', 'lang_Rank', 'rankValueId', ranks), must: true },
  { ...choice('vesselType', 'lang_Vessel_Type', 'vesselTyId', vesselTypes), must: true },
  { component: 'DatePickerItem', destKey: 'joiningDate', label: 'CW_joining_date', must: true },
  choice('nationality', 'Crew_Manning_Preferred_Nationalities', 'preferredNationalityIds', [
    { id: '', value: translate('CW_any_nationality') },
    ...nationalities,
  ]),
  {
    component: 'TextInputItem',
    destKey: 'proposedSalary',
    label: 'CW_proposed_salary',
    valueCheck: 'int',
    keyboard: 'numeric',
    must: true,
  },
  {
    component: 'TextInputItem',
    destKey: 'proposedMaxSalary',
    label: 'lang_Proposed_Salary_Max',
    valueCheck: 'int',
    keyboard: 'numeric',
  },
  { component: 'CheckItem', destKey: 'negotiable', text: 'CW_salary_negotiable', checked: false },
  {
    component: 'PickerItem',
    destKey: 'validUsVisa',
    label: 'lang_US_Visa',
    data: [
      { value: true, label: 'lang_Yes' },
      { value: false, label: 'lang_No' },
    ],
    defValue: 1,
  },
  { component: 'RemarkInput', destKey: 'jobDesc', label: 'CW_job_description', maxChar: 500 },
]

const WRITTEN = [
  ...(['rankValueId', 'vesselTyId', 'preferredNationalityIds', 'joiningDate', 'proposedSalary'] as const),
  ...(['proposedMaxSalary', 'negotiable', 'validUsVisa', 'jobDesc'] as const),
]

/** Of a list of ids. One that the server has taken off its list is shown as it is. */
const textOf = (rows: readonly JobChoice[], ids = '') =>
  ids
    .split(',')
    .map((id) => rows.find((row) => row.id === id)?.value ?? id)
    .join(', ')

/** What the user writes about a job. With an id it is one that was posted already. */
export class PostJob implements Lasting {
  readonly form = new FormStore()
  fields: FieldConfig[] = []
  readonly page = new Loaded(
    () => this.load(),
    (page) => this.fill(page),
  )
  readonly read = asRead(this.page, ({ job }) => valuesOf(job, WRITTEN), {
    sent: () => valuesOf(this.job, WRITTEN),
  })

  constructor(private readonly id?: string) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Answers whether the job was posted. */
  post = once(async () => {
    const { form, fields, id, job } = this
    if (!checkFields(form, fields) || !form.check(this.limits)) return false
    const answer = await sendWritten(() => CrewingApi.postJob(job), {
      adds: !id,
      answers: id ? this.read : undefined,
      look: ['PostedJobsScreen'],
    })
    if (answer) DeviceEvents.publish(JOB_POSTED, '')
    return Boolean(answer)
  })

  private get job(): JobForm {
    const { form, fields, id } = this
    const { joiningDate, proposedMaxSalary, jobDesc, ...values } = collectFields<JobForm>(form, fields)
    return {
      id,
      rankValueId: form.get('rankValueId') ?? '',
      vesselTyId: form.get('vesselTyId') ?? '',
      preferredNationalityIds: form.get('preferredNationalityIds') ?? '',
      joiningDate: format(joiningDate, DISPLAY_DATE),
      proposedSalary: values.proposedSalary,
      // A server may keep what it hears nothing of.
      proposedMaxSalary: proposedMaxSalary || (this.page.data?.job?.proposedMaxSalary ? '' : undefined),
      negotiable: Boolean(values.negotiable),
      validUsVisa: Boolean(values.validUsVisa),
      jobDesc: jobDesc || '',
    }
  }

  get written() {
    return keptFields(this.form, this.fields)
  }

  takeBack(written: KeptFields) {
    takeFieldsBack(this.form, this.fields, written)
    if (this.page.data) this.fill(this.page.data)
  }

  private get limits() {
    const message = phrase(translate('createrfq_common_vaild_info'), translate('lang_Proposed_Salary_Max'))
    return new Check(
      () => {
        const { joiningDate, ...salaries } = collectFields<JobForm>(this.form, this.fields)
        if (isOver(joiningDate)) return { at: 'joiningDate', message: translate('lang_date_is_over') }
        const { proposedSalary, proposedMaxSalary } = salaries
        const isBelow = Boolean(proposedMaxSalary) && Number(proposedMaxSalary) < Number(proposedSalary)
        return isBelow ? { at: 'proposedMaxSalary', message } : undefined
      },
      (msg) => SingleAlert.show({ msg }),
    )
  }

  private async load() {
    const [ranks, vesselTypes, nationalities, job] = await Promise.all([
      CrewingApi.getTypeData('Crew Rank'),
      CrewingApi.getTypeData('Vessel Type'),
      CrewingApi.getTypeData('Nationality'),
      this.id ? CrewingApi.getJobDetail(this.id) : undefined,
    ])
    if (job && !isDone(job)) return { ...job, data: undefined }
    const lists = [ranks, vesselTypes, nationalities]
    const failed = lists.find((list) => !isDone(list) || !list.data)
    if (failed)
      return {
        errorCode: failed.errorCode || 1,
        errorMessage: translate('lang_country_code_list_fetching_error_msg'),
      }
    const [ranksOf = [], typesOf = [], nationalitiesOf = []] = lists.map(({ data }) => data)
    const choices: Choices = { ranks: ranksOf, vesselTypes: typesOf, nationalities: nationalitiesOf }
    return { errorCode: 0, data: { choices, job: job?.data } }
  }

  private fill({ choices, job }: { choices: Choices; job?: JobForm }) {
    this.fields = fieldsOf(choices)
    if (!job) return
    loadFields(this.form, this.fields, {
      ...job,
      rank: textOf(choices.ranks, job.rankValueId),
      vesselType: textOf(choices.vesselTypes, job.vesselTyId),
      nationality: textOf(choices.nationalities, job.preferredNationalityIds),
    })
  }
}
