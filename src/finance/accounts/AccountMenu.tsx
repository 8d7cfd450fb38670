import { observer } from 'mobx-react-lite'
import { ImageButton } from '@/components/buttons/ImageButton'
import { images } from '@/components/look/images'
import { openChoice } from '@/components/overlay/openChoice'
import type { RouteName } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { MenuRow } from './menus'

interface Props {
  data: readonly MenuRow[]
  /** Its own row is ticked, and leads nowhere. */
  currentScreen?: RouteName
}

/** At the right of an account page's header: leads to the other pages of the account. */
export const AccountMenu = observer(function AccountMenu({ data, currentScreen }: Props) {
  const open = async () => {
    const index = await openChoice({
      options: data.map(({ titleKey }) => translate(titleKey)),
      icons: data.map(({ icon }) => icon),
      selected: data.findIndex(({ link: [name] }) => name === currentScreen),
    })
    const link = index === undefined ? undefined : data[index]?.link
    if (link && link[0] !== currentScreen) NavigationService.open(link)
  }
  return (
    <ImageButton
      icon={images.payment.menu}
      accessibilityLabel={translate('lang_more')}
      onPress={() => void open()}
    />
  )
})
