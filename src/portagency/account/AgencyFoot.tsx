import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { agencysStep } from '../callStage'
import { requestPayment } from '../jobs/requestPayment'
import type { AccountRecord } from '../records'

interface AgencyFootProps {
  account: AccountRecord
  onChange(): unknown
}

/** Where the agency goes on with its account, or asks for its balance. */
export const AgencyFoot = observer(function AgencyFoot({ account, onChange }: AgencyFootProps) {
  const step = agencysStep(account)
  // This page is where an account is viewed.
  const isElsewhere = step && step.title !== 'view'
  const ask = async () => {
    await requestPayment(account.id, account)
    await onChange()
  }
  return (
    <ActionBar
      actions={[
        isElsewhere && { title: translate(step.title), onPress: () => NavigationService.open(step.link) },
        step?.acts.includes('requestPayment') && { title: translate('PA_Request_Payment'), onPress: ask },
      ]}
    />
  )
})
