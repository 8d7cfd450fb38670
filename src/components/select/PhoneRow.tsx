/*
 * Draws a phone field whose dialling code is a button in front of the digits. It keeps neither
 * country nor number itself: both come as props and changes go out through `onCountry` and
 * `onNumber`, so the caller has to pass the new values back. The country can change in two ways,
 * by a choice in the picker or by a typed text in which `readNumber` finds one.
 */
import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { FieldRow, type FieldRowProps } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { openCountryPicker } from './CountryCodeList'
import type { Country } from './countries'
import { countryInWords } from './countryInWords'
import { readNumber } from './writtenNumber'

export interface PhoneRowProps
  extends Pick<FieldRowProps, 'style' | 'labelStyle' | 'valueStyle' | 'contentStyle'> {
  /**
   * An empty label is not replaced by the default. The mark of a required field then stands before
   * the dialling code, and the placeholder names the input for screen readers.
   */
  label?: string
  required?: boolean
  /** Of the dialling code. */
  country?: Partial<Country>
  number?: string
  /**
   * Called after a choice in the list and also while typing, so it has to bear being called
   * without the picker.
   */
  onCountry(country: Country): void
  onNumber(text: string): void
  /** The dialling code shows, but cannot be chosen. */
  fixedCountry?: boolean
  showFlag?: boolean
  placeholder?: string
  /**
   * Also the limit of the input itself, where the dialling code takes no room.
   */
  maxLength?: number
  /** false: `number` is only the starting text. */
  follow?: boolean
  disabled?: boolean
  error?: string
  /** The title of the country list. */
  countryTitle?: string
  /** Of the dialling code, as a button. */
  codeStyle?: StyleProp<ViewStyle>
}

/** A phone number: its dialling code, which opens the list of countries, and the digits. */
export const PhoneRow = observer(function PhoneRow({
  label = translate('lang_company_profile_contact_number'),
  country = {},
  number,
  placeholder = translate('lang_company_profile_contact_number'),
  maxLength = 13,
  showFlag = true,
  ...props
}: PhoneRowProps) {
  // With `showFlag` off, or for a country without `iso`, there is no flag and the name has to tell
  // the country.
  const flag = showFlag ? country.iso : undefined
  // For Singapore with code 65 the button reads "+65" beside a flag and "Singapore (+65)" without
  // one. With no code it reads a lone "+" in the placeholder colour, even if the name is known.
  const code = country.phonecode ? `+${country.phonecode}` : ''
  const name = countryInWords(country.name)
  // The flag stands for the name.
  const text = code && name && !flag ? `${name} (${code})` : code
  // Either one locks the button and hides its arrow, but only `disabled` reaches the field, so a
  // fixed country still lets the digits be typed.
  const cannotChoose = props.fixedCountry || props.disabled

  // The country and the digits are both taken from the typed text by this one reading, so they
  // follow the same rule. The last argument tells it whether the country is open to change.
  const read = (typed: string) => readNumber(typed, country, !cannotChoose)

  const choose = async () => {
    // The id goes first and the code stands in for it; the country list looks up either.
    const chosen = await openCountryPicker({
      title: props.countryTitle,
      selectedId: country.id ?? country.iso,
    })
    // Closing the list without a choice keeps the country as it was.
    if (chosen) props.onCountry(chosen)
  }
  return (
    <FieldRow
      layout="above"
      frame="line"
      label={label}
      required={props.required}
      error={props.error}
      disabled={props.disabled}
      style={props.style}
      labelStyle={props.labelStyle}
      valueStyle={props.valueStyle}
      contentStyle={props.contentStyle}
      before={
        <Touchable
          accessibilityLabel={[translate('CH_cartdetails_step1_selectcountr'), name, code]
            .filter(Boolean)
            .join(' ')}
          disabled={cannotChoose}
          hitSlop={{ top: 8, bottom: 8, left: 12 }}
          style={[styles.code, props.codeStyle]}
          onPress={() => void choose()}
        >
          {props.required && !label && <Text style={styles.mark}>*</Text>}
          {flag && <CountryFlag code={flag} style={styles.flag} />}
          <Text style={[styles.text, props.valueStyle, !text && styles.none]}>{text || '+'}</Text>
          {!cannotChoose && <Picture source={images.icon.arrow_down_grey} size={16} />}
          <View style={styles.line} />
        </Touchable>
      }
      placeholder={placeholder}
      input={{
        accessibilityLabel: label || placeholder,
        [props.follow === false ? 'defaultValue' : 'value']: number,
        // Most input names no country, and then the caller hears nothing about one.
        onTyped(typed) {
          const written = read(typed).country
          if (written) props.onCountry(written)
        },
        onChangeText: props.onNumber,
        // Keeps only what was read as the number, so a dialling code that was recognised is not
        // left among the digits.
        filter: (typed) => read(typed).number,
        maxLength,
        keyboardType: 'number-pad',
        returnKeyType: 'done',
        textContentType: 'telephoneNumber',
      }}
    />
  )
})

const styles = StyleSheet.create({
  code: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6, minHeight: 28 },
  flag: { width: 24, height: 16 },
  mark: { ...textNormalBlack, color: AppColors.asteriskRed },
  text: { ...textNormalBlack, flexShrink: 1 },
  none: { color: AppColors.placeholderColor },
  line: { width: 1, height: 20, marginHorizontal: AppDimens.space_4, backgroundColor: AppColors.border },
})
