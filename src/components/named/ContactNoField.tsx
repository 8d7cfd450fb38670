import { observer } from 'mobx-react-lite'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { translate } from '@/i18n/translate'
import type { Country } from '../select/countries'
import { PhoneRow } from '../select/PhoneRow'

export interface ContactNoFieldProps {
  title?: string
  hiddenTitle?: boolean
  isRequired?: boolean
  /** The name of the country, shown with the dialling code where there is no flag. */
  contactCountry?: string
  /** Its dialling code without "+". */
  contactNoCountry?: string | number
  /** Its two-letter code, shown as a flag. */
  contactNoCode2d?: string
  contactCountryId?: string
  contactNo?: string | number
  onCountrySelect?(country: Country): void
  onContactNoChange?(text: string): void
  maxLength?: number
  /** false: the input always shows `contactNo`; otherwise that is only the starting number. */
  useDefaultValue?: boolean
  style?: StyleProp<ViewStyle>
  /** Of the dialling code and the number. */
  textStyle?: StyleProp<TextStyle>
  titleStyle?: StyleProp<TextStyle>
  titleViewStyle?: StyleProp<ViewStyle>
  /** Of the dialling code, as a button. */
  leftStyle?: StyleProp<ViewStyle>
  /** Of what stands below the title. */
  contentStyle?: StyleProp<ViewStyle>
}

/** A phone number whose parts the caller keeps one by one. */
export const ContactNoField = observer(function ContactNoField({
  title = translate('lang_company_profile_contact_number'),
  contactNo,
  useDefaultValue = true,
  ...props
}: ContactNoFieldProps) {
  return (
    <PhoneRow
      label={props.hiddenTitle ? '' : title}
      required={props.isRequired}
      country={{
        id: props.contactCountryId,
        iso: props.contactNoCode2d,
        name: props.contactCountry,
        phonecode: String(props.contactNoCountry ?? ''),
      }}
      number={String(contactNo ?? '')}
      follow={!useDefaultValue}
      maxLength={props.maxLength}
      style={props.style}
      labelStyle={[props.titleViewStyle, props.titleStyle]}
      valueStyle={props.textStyle}
      codeStyle={props.leftStyle}
      contentStyle={props.contentStyle}
      onCountry={(country) => props.onCountrySelect?.(country)}
      onNumber={(text) => props.onContactNoChange?.(text)}
    />
  )
})
