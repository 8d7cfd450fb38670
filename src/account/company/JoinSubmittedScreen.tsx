import { observer } from 'mobx-react-lite'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Highlight, Outcome, OutcomeText } from '../Outcome'

/** The operator reviews a request to join a company first. */
export default observer(function JoinSubmittedScreen({
  navigation,
  route,
}: ScreenProps<{ CompanyName?: string } | undefined>) {
  const { CompanyName = '' } = route.params ?? {}
  const [before, after] = translate('account_join_submitted').split('{}')
  return (
    <Outcome
      header={{ onLeftPress: () => navigation.popToTop() }}
      picture={images.icon.icon_success}
      buttons={[
        {
          title: translate('account_go_to_my_account'),
          onPress: () => navigation.navigate('MyProfileScreen'),
        },
      ]}
    >
      <OutcomeText>
        {before}
        <Highlight>{CompanyName}</Highlight>
        {after}
      </OutcomeText>
      <OutcomeText>{translate('account_join_review')}</OutcomeText>
    </Outcome>
  )
})
