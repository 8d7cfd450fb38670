/*
 * Puts a search field in place of the header's title and a button beside it that opens the
 * management menu.
 */
import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { images } from '@/components/look/images'
import type { RouteName } from '@/core/navigation/AppRoutes'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { openManagementMenu } from '../common/openManagementMenu'

interface Props {
  navigation: ScreenNavigation
  /**
   * The screen that shows this header, passed on to the menu.
   */
  route: RouteName
  /** What is searched. */
  title: string
  /**
   * Gets the text untrimmed. Both stores behind it trim it and restart their lists, which is why
   * the search bar is given a delay instead of reporting each key at once.
   */
  onSearch(text: string): void
}

/** Of what a company manages: a search, and the way to the rest. */
export const SearchHeader = observer(function SearchHeader({ navigation, route, title, onSearch }: Props) {
  return (
    <HeaderBar
      navigation={navigation}
      alignCenter={false}
      renderTitle={() => <SearchBar hint={title} searchDelay={600} onValueChange={onSearch} />}
      rightIcon={images.icon.menuicon}
      rightLabel={translate('lang_more')}
      onRightPress={() => void openManagementMenu(navigation, route)}
    />
  )
})
