import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { cardTitle, textNormalGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'

interface TickCountProps {
  checkedCount: number
  total: number
}

/** "Select Vessels 2/12" */
export const TickCount = observer(function TickCount({ checkedCount, total }: TickCountProps) {
  return (
    <Text accessibilityRole="header" style={styles.title}>
      {`${translate('CH_select_vessels')} `}
      <Text style={styles.count}>{checkedCount}</Text>
      <Text style={textNormalGrey}>{`/${total}`}</Text>
    </Text>
  )
})

const styles = StyleSheet.create({
  title: { ...cardTitle, flexShrink: 1 },
  count: { color: AppColors.baseColor },
})
