/*
 * Shows a heading with the number of calls that a search has found, and nothing while the list is
 * empty.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import type { Pages } from '@/components/lists/Pages'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import type { CallRow } from './records'

/** Above what a search has found: how much that is. */
export const FoundCount = observer(function FoundCount({ pages }: { pages: Pages<CallRow> }) {
  // The total can exceed the rows loaded so far: with 20 rows and a total of 57 it reads 57. Only
  // when total is undefined does it count the rows, giving 20.
  const { list, total = list.length } = pages
  if (list.length === 0) return null
  return (
    <Text accessibilityRole="header" style={styles.text}>
      {translate('lang_Search_Results')} <Text style={styles.count}>{total}</Text>
    </Text>
  )
})

const styles = StyleSheet.create({
  text: {
    ...textNormalBlack,
    marginTop: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
  },
  count: { color: AppColors.baseColor },
})
