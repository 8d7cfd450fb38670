/*
 * Draws the two closing rows under a crew, the head count as it comes and the monthly pay through
 * `amountText`, with a note below them about the service charge. It adds nothing up itself, so its
 * caller has to pass a size and a pay that were taken from the same rows.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { InfoRows } from '@/kit/record/InfoRows'
import { amountText } from './amounts'

interface CrewTotalsProps {
  size: number
  /**
   * A string is allowed since `amountText` takes one too, and shows the placeholder where the
   * amount is empty.
   */
  monthlyPay: number | string
}

/** Below a crew: how many they are, and what they earn together. */
export const CrewTotals = observer(function CrewTotals({ size, monthlyPay }: CrewTotalsProps) {
  return (
    <View style={styles.totals}>
      <InfoRows
        hiddenColon
        rows={[
          { leftText: translate('Crew_Manning_number_of_crew'), rightText: size },
          {
            leftText: translate('Crew_Manning_Total_Monthly_Salary'),
            rightText: amountText(monthlyPay),
            rightTextStyle: styles.sum,
          },
        ]}
      />
      <Text style={styles.note}>{translate('Crew_Manning_Excluding_service_charge')}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  totals: { padding: AppDimens.margin, backgroundColor: AppColors.lightBlue },
  sum: { fontWeight: AppDimens.weight_700 },
  note: { ...textSmallGrey, textAlign: 'right' },
})
