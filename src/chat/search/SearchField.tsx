/*
 * Gives SearchInputBar the look of the chat search; the two styles come after the spread props, so
 * they replace any the caller passes.
 */
import { StyleSheet } from 'react-native'
import { SearchInputBar, type SearchInputBarProps } from '@/components/inputs/SearchInputBar'
import { AppColors } from '@/components/look/AppColors'

/** The search above conversations and contacts. */
export const SearchField = (props: SearchInputBarProps) => (
  <SearchInputBar {...props} style={styles.bar} boxStyle={styles.box} />
)

const styles = StyleSheet.create({
  bar: { backgroundColor: AppColors.white },
  box: { borderWidth: 0, borderRadius: 20, backgroundColor: AppColors.background },
})
