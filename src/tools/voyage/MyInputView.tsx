import { observer } from 'mobx-react-lite'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { translate } from '@/i18n/translate'
import { type TceKeyword, TceParams, TceParamsCfg } from './TceParams'

/** One number of the voyage. */
export const MyInputView = observer(function MyInputView({ keyword }: { keyword: TceKeyword }) {
  const { label, nullable, mantissa } = TceParamsCfg[keyword]
  const { value, error, type } = TceParams[keyword]
  return (
    <FieldRow
      layout="above"
      frame="line"
      label={translate(label)}
      required={!nullable}
      // What the report needs is not 0 while it is empty.
      placeholder={nullable ? '0' : translate('Enter')}
      error={error}
      input={{ value, decimals: mantissa, onChangeText: type }}
    />
  )
})

const LARGE_TEXT = 1.3

/** Numbers two by two. */
export function InputPairs({ keywords }: { keywords: readonly TceKeyword[] }) {
  const isLarge = useWindowDimensions().fontScale >= LARGE_TEXT
  const isAlone = (index: number) => index % 2 === 0 && index === keywords.length - 1
  return (
    <View style={styles.pairs}>
      {keywords.map((keyword, index) => (
        <View key={keyword} style={isLarge || isAlone(index) ? styles.row : styles.half}>
          <MyInputView keyword={keyword} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  pairs: { flexDirection: 'row', flexWrap: 'wrap' },
  half: { width: '50%' },
  row: { width: '100%' },
})
