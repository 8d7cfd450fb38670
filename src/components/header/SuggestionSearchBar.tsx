import { observer } from 'mobx-react-lite'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Keyboard, StyleSheet, Text, View } from 'react-native'
import { Touchable } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { ShadowStyle, textNormalBlack } from '../look/CommonStyles'
import { DarkTheme, SearchBar, type SearchBarHandle, type SearchBarProps } from './SearchBar'

export interface Suggestion {
  title: string
}

export interface SuggestionSearchBarHandle {
  /** Shows these. */
  reload(suggestions: readonly Suggestion[]): void
}

interface SuggestionSearchBarProps
  extends Pick<SearchBarProps, 'autoFocus' | 'hint' | 'iconStyle' | 'leftIcon'> {
  ref?: Ref<SuggestionSearchBarHandle>
  onValueChange?(text: string): void
  onSelectItem?(title: string): void
}

/** A press on a suggestion takes the focus from the field first. */
const PRESS = 200

/** A search field with suggestions below it, one of which can be taken in place of typing. */
export const SuggestionSearchBar = observer(function SuggestionSearchBar({
  ref,
  onValueChange,
  onSelectItem,
  ...field
}: SuggestionSearchBarProps) {
  const [suggestions, show] = useState<readonly Suggestion[]>([])
  // Ports of one name would look alike.
  const titles = [...new Set(suggestions.map(({ title }) => title))]
  const [isOpen, setOpen] = useState(false)
  const bar = useRef<SearchBarHandle>(null)
  useImperativeHandle(ref, () => ({ reload: (list) => show([...list]) }), [])
  const select = (title: string) => {
    bar.current?.setClearButtonStatus(title)
    setOpen(false)
    Keyboard.dismiss()
    onSelectItem?.(title)
  }
  return (
    <View style={styles.room}>
      <SearchBar
        {...DarkTheme}
        {...field}
        ref={bar}
        iconStyle={[field.iconStyle, DarkTheme.iconStyle]}
        useClearButton={false}
        searchDelay={800}
        onValueChange={onValueChange}
        onFocus={() => setOpen(true)}
        onBlur={() => setTimeout(() => setOpen(false), PRESS)}
      />
      {isOpen && titles.length > 0 && (
        <View style={styles.menu}>
          {titles.map((title) => (
            <Touchable key={title} style={styles.row} onPress={() => select(title)}>
              <Text style={textNormalBlack}>{title}</Text>
            </Touchable>
          ))}
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  room: { zIndex: 1 },
  menu: {
    ...ShadowStyle,
    position: 'absolute',
    top: '100%',
    left: AppDimens.margin,
    right: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  row: { justifyContent: 'center', minHeight: 44, paddingHorizontal: AppDimens.space_small },
})
