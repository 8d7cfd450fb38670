import { observer } from 'mobx-react-lite'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Highlight, Outcome, OutcomeText, OutcomeTitle } from '../Outcome'

/** The account is there; its company can follow. */
export default observer(function RegistrationCompletedScreen({ navigation }: ScreenProps) {
  const title = translate('myaccount_common_registrationCompletedSuccessfully')
  return (
    <Outcome
      header={{
        title,
        hideLeft: true,
        rightText: translate('register_label_close'),
        onRightPress: () => navigation.popToTop(),
      }}
      picture={images.icon.icon_success}
      title={title}
      buttons={[
        {
          title: translate('register_label_asnew'),
          onPress: () => navigation.navigate('SelectBusinessType'),
        },
      ]}
    >
      <OutcomeText>{translate('myaccount_common_confirmationEmailHasBeenSentForVerification')}</OutcomeText>
      <OutcomeTitle>{translate('myaccount_common_setCompanyNow')}</OutcomeTitle>
      <OutcomeText>
        <Highlight>{translate('myaccount_common_wouldYouLikeToRegisterYourCompany')}</Highlight>
      </OutcomeText>
    </Outcome>
  )
})
