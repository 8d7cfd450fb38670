import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FlagView } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ShadowStyle } from '@/components/look/CommonStyles'
import { getLanguage } from '@/core/language/language'
import { CheckBox } from './CheckBox'

export interface LanguageRecord {
  /** The code of the language. */
  dicKey: string
  countryCode: string
  display: string
}

export interface LanguageRadioListHandle {
  getSelectedLanguage(): string
}

export interface LanguageRadioListProps {
  ref?: Ref<LanguageRadioListHandle>
  data: readonly LanguageRecord[]
  /** Without flags and frame. */
  isSimple?: boolean
  onSelected?(language: string): void
}

/** Languages to tick one of. It does not switch the application's language; its owner does. */
export function LanguageRadioList({ ref, data, isSimple, onSelected }: LanguageRadioListProps) {
  const [selected, setSelected] = useState(getLanguage)
  useImperativeHandle(ref, () => ({ getSelectedLanguage: () => selected }), [selected])
  return (
    <View accessibilityRole="radiogroup" style={[styles.list, !isSimple && styles.frame]}>
      {data.map(({ dicKey, countryCode, display }, index) => (
        <CheckBox
          key={dicKey}
          kind="tick"
          atEnd
          accessibilityLabel={display}
          checked={selected === dicKey}
          onPress={() => {
            setSelected(dicKey)
            onSelected?.(dicKey)
          }}
          style={[styles.row, index > 0 && styles.separated]}
        >
          {!isSimple && <FlagView code={countryCode} style={styles.flag} />}
          <Text style={styles.name}>{display}</Text>
        </CheckBox>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: AppColors.white },
  frame: { borderWidth: AppDimens.border, borderColor: AppColors.borderColor, ...ShadowStyle },
  row: { padding: AppDimens.space, minHeight: 56 },
  separated: { borderTopWidth: AppDimens.line, borderTopColor: AppColors.line },
  flag: { width: 26, height: 22 },
  name: { flex: 1, fontSize: AppDimens.font_size_middle, color: AppColors.textColor },
})
