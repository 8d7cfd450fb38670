import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'

export const UnpaidTag = observer(function UnpaidTag({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.row, style]}>
      <StatusTag text={translate('SS_order_list_unpaid')} isUrgent />
    </View>
  )
})

const styles = StyleSheet.create({ row: { flexDirection: 'row' } })
