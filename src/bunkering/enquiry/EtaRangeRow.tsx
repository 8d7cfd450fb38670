import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_DD_MMM, format } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openDateWheels } from '@/components/inputs/wheels'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { serverTime } from '@/core/session/serverTime'
import { useChosen } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'

export interface Stay {
  eta?: Date
  etd?: Date
  setEta(date: Date): void
  setEtd(date: Date): void
}

interface DayProps {
  date?: Date
  placeholder: string
  min: Date
  max?: Date
  hasIcon?: boolean
  onDate(date: Date): void
}

const Day = observer(function Day({ date, placeholder, min, max, hasIcon, onDate }: DayProps) {
  const shown = date && format(date)
  const notePress = useChosen(shown)
  const choose = async () => {
    notePress()
    const chosen = await openDateWheels({ defDate: date, minDate: min, maxDate: max, title: placeholder })
    if (chosen) onDate(chosen)
  }
  return (
    <Touchable
      accessibilityLabel={shown ? `${placeholder} ${shown}` : placeholder}
      hitSlop={12}
      style={styles.day}
      onPress={() => void choose()}
    >
      <Text style={[styles.text, date ? textNormalBlack : textNormalGrey]}>
        {date ? format(date, DISPLAY_DD_MMM) : placeholder}
      </Text>
      {hasIcon && <Picture source={images.icon.calendar} size={20} />}
    </Touchable>
  )
})

/** When the vessel comes, and when it leaves. */
export const EtaRangeRow = observer(function EtaRangeRow({
  formStore: { eta, etd, setEta, setEtd },
}: {
  formStore: Stay
}) {
  const today = new Date(serverTime())
  return (
    <FieldRow layout="above" frame="line" label={translate('BU_ETA')}>
      <View style={styles.days}>
        <Day date={eta} placeholder={translate('BU_eta_from')} min={today} max={etd} onDate={setEta} />
        <Text style={textNormalGrey}>–</Text>
        <Day hasIcon date={etd} placeholder={translate('BU_eta_to')} min={eta ?? today} onDate={setEtd} />
      </View>
    </FieldRow>
  )
})

const styles = StyleSheet.create({
  days: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  day: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  text: { flex: 1 },
})
