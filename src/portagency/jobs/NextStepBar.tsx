import { observer } from 'mobx-react-lite'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { agencysStep } from '../callStage'

/** For a form whose time is over: where the job goes on. */
export const NextStepBar = observer(function NextStepBar({
  job,
}: {
  job: Parameters<typeof agencysStep>[0]
}) {
  const step = agencysStep(job)
  if (!step) return null
  return <BottomButtonBar title={translate(step.title)} onPress={() => NavigationService.open(step.link)} />
})
