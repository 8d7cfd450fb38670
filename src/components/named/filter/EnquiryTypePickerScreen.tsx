/*
 * Lets the user tick several entries of a list passed in the route's parameters. The ticks live in
 * local state, starting from the entries marked as checked. Confirming reports the values of the
 * ticked entries and then goes back, while clearing just empties the ticks and stays on the
 * screen.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { TwoButtonToolbar } from '@/components/named/TwoButtonToolbar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { tickRow } from './FilterCheckList'

interface EnquiryType {
  name: string
  value: unknown
  checked?: boolean
}

export interface EnquiryTypeParams {
  data?: EnquiryType[]
  onResult?(values: unknown[]): void
}

/** Several types at once. Only "Confirm" reports them; the caller's records stay as they are. */
export default observer(function EnquiryTypePickerScreen({
  navigation,
  route,
}: ScreenProps<EnquiryTypeParams | undefined>) {
  const { data = [], onResult } = route.params ?? {}
  // Runs on the first render alone, so later parameters do not reset the ticks. The state holds
  // the records themselves and compares them by identity, so two entries with equal names are
  // still ticked separately.
  const [ticked, setTicked] = useState(() => data.filter(({ checked }) => checked))

  const flip = (type: EnquiryType) =>
    setTicked(ticked.includes(type) ? ticked.filter((other) => other !== type) : [...ticked, type])
  const confirm = () => {
    // Filtering the data rather than the ticks gives the result in list order: ticking the third
    // entry and then the first reports the first one's value first. With no ticks the result is an
    // empty array.
    onResult?.(data.filter((type) => ticked.includes(type)).map(({ value }) => value))
    navigation.goBack()
  }
  return (
    <View style={styles.screen}>
      <HeaderBar title={translate('CH_enquiryManagement_enquiryType')} navigation={navigation} />
      <PageContainer>
        <ScrollView style={styles.screen}>
          {data.map((type, index) => (
            <CheckBox
              // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
              key={index}
              label={type.name}
              checked={ticked.includes(type)}
              atEnd
              style={tickRow.row}
              labelStyle={tickRow.label}
              onPress={() => flip(type)}
            />
          ))}
        </ScrollView>
        <TwoButtonToolbar
          leftTitle={translate('lang_clearAll')}
          leftPress={() => setTicked([])}
          rightTitle={translate('lang_Confirm')}
          rightPress={confirm}
        />
      </PageContainer>
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.background } })
