import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { forDisplay } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { openDateWheels } from '@/components/inputs/wheels'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'

export interface DateRangeRowProps {
  dateFrom?: Date
  minDateFrom?: Date
  /** Without it, the first day cannot pass the last. */
  maxDateFrom?: Date
  onDateFromChange?: (date: Date) => void
  dateTo?: Date
  /** Without it, the last day cannot come before the first. */
  minDateTo?: Date
  onDateToChange?: (date: Date) => void
  /** A dash between the days, in place of a word. */
  isLine?: boolean
}

/** Two days that can be changed. It shows what it is given, and keeps none itself. */
export const DateRangeRow = observer(function DateRangeRow({
  dateFrom,
  dateTo,
  minDateFrom,
  maxDateFrom = dateTo,
  onDateFromChange,
  minDateTo = dateFrom,
  onDateToChange,
  isLine,
}: DateRangeRowProps) {
  const pickFrom = async () => {
    const date = await openDateWheels({ defDate: dateFrom, minDate: minDateFrom, maxDate: maxDateFrom })
    if (date) onDateFromChange?.(date)
  }
  const pickTo = async () => {
    const date = await openDateWheels({ defDate: dateTo, minDate: minDateTo })
    if (date) onDateToChange?.(date)
  }
  return (
    <View style={styles.row}>
      <Touchable style={styles.date} onPress={() => void pickFrom()}>
        <Text style={textNormalBlack}>{forDisplay(dateFrom)}</Text>
      </Touchable>
      <Text style={textNormalBlack}>{isLine ? '-' : translate('HM_tool_valuator_result_text_to')}</Text>
      <Touchable style={styles.date} onPress={() => void pickTo()}>
        <Text style={textNormalBlack}>{forDisplay(dateTo)}</Text>
        <Picture source={images.icon.calendar} size={18} />
      </Touchable>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: AppDimens.space_min },
  date: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4, minHeight: 44 },
})
