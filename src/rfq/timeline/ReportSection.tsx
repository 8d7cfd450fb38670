import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { once } from '@/common/once'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Check, type Fault } from '@/components/forms/Check'
import { SingleAlert } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { FormCheck } from '@/kit/form/Spot'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import type { Read } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'

/** What a seller tells of a delivery, while it is typed. */
interface Report {
  check: Check
  record: object
}

export const reportCheck = (find: () => Fault | undefined) =>
  new Check(find, (msg) => SingleAlert.show({ msg }))

/** The first of the rows that was left empty. */
export function firstEmpty(...rows: [at: string, label: string, value: unknown][]): Fault | undefined {
  const [at, label] = rows.find(([, , value]) => !value) ?? []
  return at && label ? { at, message: translate('createrfq_common_enter') + translate(label) } : undefined
}

/** Sends one report at a time, and answers whether it was taken. `answers`: what the page says of the delivery. */
export const sendReport = (call: (record: object) => Promise<Result>, answers: Read) =>
  once(async (record: object) => Boolean(await sendWritten(() => call(record), { answers })))

/** Closes the screen once a report has been taken. */
export async function leaveAfter(sending: Promise<boolean | undefined>, navigation: ScreenNavigation) {
  if (!(await sending)) return
  Toast.success(translate('lang_sent_successfully'))
  navigation.goBack()
}

export interface ReportFormProps<Own> {
  report: Own
  onSubmitClick(record: object): unknown
}

interface ReportSectionProps extends ReportFormProps<Report> {
  /** A key. */
  title: string
  children: ReactNode
}

export const ReportSection = observer(function ReportSection({
  title,
  report,
  onSubmitClick,
  children,
}: ReportSectionProps) {
  const submit = () => (report.check.passes() ? onSubmitClick(report.record) : undefined)
  return (
    <FormCheck value={report.check}>
      <CollapsibleSection title={translate(title)} isForm>
        {children}
        <ActionBar actions={[{ title: translate('lang_submit'), onPress: submit }]} />
      </CollapsibleSection>
    </FormCheck>
  )
})
