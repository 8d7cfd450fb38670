import { StyleSheet, Text } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'

interface Props {
  navigation: ScreenNavigation
  names: string[]
  /** Several can be ticked. */
  multiple?: boolean
  isTicked: (index: number) => boolean
  onPress: (index: number) => void
}

/** Currencies to tick. What a tick means is the caller's matter. */
export const CurrencyPage = ({ navigation, names, multiple, isTicked, onPress }: Props) => (
  <RecordPage title="Currencies" navigation={navigation}>
    <Text style={textSmallGrey}>PLEASE SELECT YOUR CURRENCY</Text>
    <Section>
      {names.map((name, index) => (
        <CheckBox
          key={name}
          kind={multiple ? 'box' : 'radio'}
          atEnd
          accessibilityLabel={name}
          checked={isTicked(index)}
          style={styles.row}
          onPress={() => onPress(index)}
        >
          <Text style={styles.name}>{name}</Text>
        </CheckBox>
      ))}
    </Section>
  </RecordPage>
)

const styles = StyleSheet.create({
  row: { minHeight: 48, paddingHorizontal: AppDimens.margin },
  name: { ...textNormalBlack, flex: 1 },
})
