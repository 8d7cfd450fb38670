import { observer } from 'mobx-react-lite'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { jobStep } from './jobStep'

/** For a form whose time is over: where the job goes on. */
export const NextStepBar = observer(function NextStepBar({ job }: { job: Parameters<typeof jobStep>[0] }) {
  const step = jobStep(job)
  if (!step) return null
  return <BottomButtonBar title={translate(step.title)} onPress={() => NavigationService.open(step.link)} />
})
