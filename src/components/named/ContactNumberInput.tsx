/*
 * Keeps a country and a number in an observable of its own, which `PhoneRow` shows. Each edit goes
 * through `change`, which updates that observable, copies the edited part into `profile` if there
 * is one, and then reports the whole phone. Later changes to `defValue`, `profile` or `disable` do
 * not reach the field; the caller resets it through the ref.
 */
import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type Ref, useImperativeHandle, useState } from 'react'
import { type Country, countryOfCode } from '../select/countries'
import { PhoneRow } from '../select/PhoneRow'

/** A record that holds a phone number among other things; it is written into as the user types. */
export interface PhoneProfile {
  phoneDialingCode?: string
  /** Three letters. */
  phoneCountryCode?: string
  countryCode?: string
  phoneNumber?: string | number
}

/** Either pair of names. */
export interface PhoneStart {
  countryCode?: string
  iso3?: string
  phoneDialingCode?: string
  phonecode?: string
  phoneNumber?: string | number
}

export interface PhoneChange {
  countryCode?: string
  phoneDialingCode?: string
  phoneNumber?: string
}

export interface ContactNumberHandle {
  /**
   * Replaces country and number without writing to `profile` or calling `onValueChange`. Without
   * `start` both are emptied, and without `enabled` the field becomes editable, even if `disable`
   * was set.
   */
  initDefValue(start?: PhoneStart, enabled?: boolean): void
}

export interface ContactNumberInputProps {
  ref?: Ref<ContactNumberHandle>
  profile?: PhoneProfile
  defValue?: PhoneStart
  /** The region cannot be chosen. */
  noRegion?: boolean
  /** The title of the list of regions. */
  regionTitle?: string
  /** Regions are reported by two letters instead of three. */
  code2D?: boolean
  disable?: boolean
  onValueChange?(change: PhoneChange): void
}

interface Phone {
  country: Partial<Country>
  number: string
}

function phoneOf(start: PhoneProfile & PhoneStart = {}): Phone {
  const known = countryOfCode(start.phoneCountryCode || start.countryCode || start.iso3)
  // A dialling code in the record wins over that of the country found, so a code is kept even when
  // no country is known. `||` lets an empty string fall through to the next source.
  const phonecode = start.phoneDialingCode || start.phonecode || known?.phonecode
  return { country: { ...known, phonecode }, number: String(start.phoneNumber ?? '') }
}

/** A phone number over a record of the caller. */
export const ContactNumberInput = observer(function ContactNumberInput({
  ref,
  profile,
  defValue,
  code2D,
  onValueChange,
  ...props
}: ContactNumberInputProps) {
  // `defValue` is taken whole, not merged with `profile`. `observable.ref` tracks the country as
  // one value, to be replaced and not altered inside.
  const [phone] = useState(() => observable(phoneOf(defValue ?? profile), { country: observable.ref }))
  const [disabled, setDisabled] = useState(props.disable)
  useImperativeHandle(ref, () => ({
    initDefValue(start, enabled = true) {
      runInAction(() => Object.assign(phone, phoneOf(start)))
      setDisabled(!enabled)
    },
  }))

  const change = (changed: Partial<Phone>, written: PhoneProfile) => {
    // One action for both writes, so observers never see the field and the record apart.
    runInAction(() => {
      Object.assign(phone, changed)
      if (profile) Object.assign(profile, written)
    })
    // Read after the writes: a change of the number alone still reports the current country with
    // it.
    const { country, number } = phone
    onValueChange?.({
      countryCode: code2D ? country.iso : country.iso3,
      phoneDialingCode: country.phonecode,
      phoneNumber: number,
    })
  }
  return (
    <PhoneRow
      country={phone.country}
      number={phone.number}
      fixedCountry={props.noRegion}
      countryTitle={props.regionTitle}
      disabled={disabled}
      onCountry={(country) =>
        change({ country }, { phoneDialingCode: country.phonecode, phoneCountryCode: country.iso3 })
      }
      onNumber={(phoneNumber) => change({ number: phoneNumber }, { phoneNumber })}
    />
  )
})
