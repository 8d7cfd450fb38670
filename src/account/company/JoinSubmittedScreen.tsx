import { observer } from 'mobx-react-lite'
import { images } from '@/components/look/images'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { forms } from '@/core/navigation/unsent'
import { noteSent } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { goBackPast } from '../goBackPast'
import { Highlight, Outcome, OutcomeText } from '../Outcome'

/** The screens between what asked for a company and this one. */
const DETOUR = ['SelectBusinessType', 'linkCompany', 'registerFinish']

/** Back to the form that asked for a company, or to the first page. */
function leave(navigation: ScreenNavigation) {
  const { routes } = navigation.getState()
  // Who joins a company registers none.
  for (const { key, name } of routes) if (DETOUR.includes(name)) noteSent(key)
  if (routes.some(({ key, name }) => forms.has(key) && !DETOUR.includes(name))) goBackPast(navigation, DETOUR)
  else navigation.popToTop()
}

/** The operator reviews a request to join a company first. */
export default observer(function JoinSubmittedScreen({
  navigation,
  route,
}: ScreenProps<{ CompanyName?: string } | undefined>) {
  const { CompanyName = '' } = route.params ?? {}
  const [before, after] = translate('account_join_submitted').split('{}')
  return (
    <Outcome
      header={{ onLeftPress: () => leave(navigation) }}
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
