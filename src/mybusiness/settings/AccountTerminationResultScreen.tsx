import { observer } from 'mobx-react-lite'
import { Highlight, Outcome, OutcomeText } from '@/account'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

export interface TerminationParams {
  success: boolean
  title?: string
}

export default observer(function AccountTerminationResultScreen({
  navigation,
  route,
}: ScreenProps<TerminationParams>) {
  const { success, title } = route.params
  const [name, text] = success
    ? ['Account_Terminated_Successfully', 'Account_successfully_processed_your_request']
    : ['Account_Termination_Unsuccessful', 'Account_successfully_processed_your_request_fail']
  return (
    <Outcome
      header={{ title: title || translate('lang_sent_successfully'), hideLeft: true }}
      picture={success ? images.icon.icon_success : images.icon.icon_error}
      title={translate(name)}
      buttons={[{ title: translate('lang_Confirm'), onPress: () => navigation.goBack() }]}
    >
      <OutcomeText>
        {translate(`${text}_1`)}
        <Highlight>{translate(`${text}_2`)}</Highlight>
        {translate(`${text}_3`)}
      </OutcomeText>
    </Outcome>
  )
})
