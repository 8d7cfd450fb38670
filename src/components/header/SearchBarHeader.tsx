import { StyleSheet } from 'react-native'
import { HeaderBar, type HeaderBarProps } from './HeaderBar'
import { NotificationButton } from './NotificationButton'
import { SearchBar, type SearchBarProps } from './SearchBar'

export interface SearchBarHeaderProps
  extends Omit<HeaderBarProps, 'style' | 'leftIcon'>,
    Omit<SearchBarProps, 'style' | 'onPress'> {
  boxRadius?: number
  onSearchBarPress?: () => void
  /** Shows the notification button at the right, or `rightSearchText` in its place. */
  useDefIcon?: boolean
  rightSearchText?: string
}

/** A header with a search field in place of its title, and without a back control. */
export function SearchBarHeader({
  boxRadius = 15,
  rightSticky = true,
  onSearchBarPress,
  useDefIcon,
  rightSearchText,
  alignCenter = false,
  ...props
}: SearchBarHeaderProps) {
  const { rightText, ...header } = props
  const field = (
    <SearchBar
      {...header}
      rightText={rightText}
      rightSticky={rightSticky}
      onPress={onSearchBarPress}
      style={styles.field}
      boxStyle={[{ borderRadius: boxRadius }, props.boxStyle]}
    />
  )
  const bell = <NotificationButton onRightPress={props.onRightPress} rightSearchText={rightSearchText} />
  return (
    <HeaderBar
      {...header}
      alignCenter={alignCenter}
      hideLeft
      hideRight={!useDefIcon}
      renderTitle={() => field}
      renderRight={() => bell}
    />
  )
}

const styles = StyleSheet.create({ field: { flex: 1 } })
