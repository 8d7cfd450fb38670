import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { DarkTheme, SearchBar, type SearchBarProps } from '@/components/header/SearchBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'

export interface SearchInputBarProps extends Omit<SearchBarProps, 'ref' | 'textStyle'> {
  textInputStyle?: StyleProp<TextStyle>
}

/** The search box above a list. */
export const SearchInputBar = observer(function SearchInputBar({
  hint = translate('mobile_search'),
  style,
  boxStyle,
  textInputStyle,
  ...search
}: SearchInputBarProps) {
  return (
    <SearchBar
      hintColor={AppColors.placeholderColor}
      iconStyle={styles.icon}
      {...search}
      hint={hint}
      style={[styles.bar, style]}
      boxStyle={[styles.box, boxStyle]}
      textStyle={[DarkTheme.textStyle, textInputStyle]}
    />
  )
})

const styles = StyleSheet.create({
  bar: { paddingHorizontal: AppDimens.space_small, paddingVertical: AppDimens.space_min },
  box: {
    minHeight: 40,
    paddingHorizontal: AppDimens.space_small,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: 20,
    backgroundColor: AppColors.white,
  },
  icon: { tintColor: AppColors.extraColor },
})
