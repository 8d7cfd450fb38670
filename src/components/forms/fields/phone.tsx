import { observer } from 'mobx-react-lite'
import { isPlainRecord } from '@/common/emptiness'
import { isPhoneNumber } from '@/common/texts'
import type { PhoneStart } from '@/components/named/ContactNumberInput'
import { countryOfCode, countryOfNumber } from '@/components/select/countries'
import { homeCountry } from '@/components/select/homeCountry'
import { PhoneRow } from '@/components/select/PhoneRow'
import type { PhoneField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import {
  enableKey,
  enabling,
  type FieldProps,
  isEnabled,
  keyOf,
  loadEnabling,
  nameOf,
  say,
  textOf,
  type Widget,
} from '../Widget'

/** The digits as typed. */
const typedKey = (field: PhoneField) => `${keyOf(field)}_typed`

interface Phone {
  /** Two or three letters. */
  region?: string
  dialling?: string
  number?: string
}

/** A phone number lies in three keys, which are told apart by their names. */
function keysOf({ copyKmap }: PhoneField) {
  const keys = copyKmap.map(({ src }) => src)
  return {
    region: keys.find((key) => key.includes('Code2D')),
    dialling: keys.find((key) => key.includes('Code') && !key.includes('Code2D')),
    number: keys.find((key) => !key.includes('Code')),
  }
}

function phoneOf({ profile }: PhoneField): Phone {
  if (!profile) return { region: homeCountry().iso, dialling: homeCountry().phonecode }
  const dialling = textOf(profile.phoneDialingCode).replace('+', '')
  return {
    region: countryOfNumber(dialling, profile.countryCode)?.iso ?? profile.countryCode,
    dialling,
    number: textOf(profile.phoneNumber),
  }
}

/** A number without its dialling code is no number yet, but stays in the row. */
function write(store: FormStore, field: PhoneField, { region, dialling, number }: Phone) {
  const keys = keysOf(field)
  if (keys.region) store.set(keys.region, countryOfCode(region)?.iso || region || undefined)
  if (keys.dialling) store.set(keys.dialling, dialling ? `+${dialling}` : undefined)
  if (keys.number) store.set(keys.number, (dialling && number) || undefined)
  store.set(typedKey(field), number)
}

function read(store: FormStore, field: PhoneField): Phone {
  const keys = keysOf(field)
  const dialling = keys.dialling && store.get<string>(keys.dialling)
  const number = store.get<string>(typedKey(field)) ?? ''
  // A number that came without its country is of none until the user names it.
  const usual: Phone = dialling || (keys.dialling && number) ? {} : phoneOf(field)
  return {
    region: (keys.region && store.get<string>(keys.region)) || usual.region,
    dialling: dialling?.replace('+', '') || usual.dialling,
    number,
  }
}

export function hasWrongNumber(store: FormStore, field: PhoneField) {
  const typed = store.get<string>(typedKey(field))
  return Boolean(typed) && !isPhoneNumber(typed)
}

export const ContactNumView: Widget<PhoneField> = {
  create(store, field) {
    const isNew = !store.has(typedKey(field))
    const keys = field.copyKmap.map(({ src }) => [src, ''])
    const initDefValue = (start: PhoneStart = {}, enabled = true) => {
      store.set(enableKey(field), enabled)
      write(store, field, {
        region: start.countryCode || start.iso3,
        dialling: start.phoneDialingCode || start.phonecode,
        number: textOf(start.phoneNumber),
      })
    }
    store.create({ ...Object.fromEntries(keys), refContact: { initDefValue }, ...enabling(field) })
    const profile = phoneOf(field)
    if (isNew && profile.number) write(store, field, profile)
    if (isNew && field.initDefValue) ContactNumView.load(store, field)
  },
  load(store, field) {
    loadEnabling(store, field)
    const { defValue } = field
    if (!isPlainRecord(defValue)) return
    const { region = '', dialling = '', number = '' } = keysOf(field)
    write(store, field, {
      region: textOf(defValue[region]),
      dialling: textOf(defValue[dialling]).replace('+', ''),
      number: textOf(defValue[number]),
    })
  },
  View: observer(function ContactNumView({ field, store }: FieldProps<PhoneField>) {
    const phone = read(store, field)
    const change = (changed: Phone) => write(store, field, { ...read(store, field), ...changed })
    const isOpen = isEnabled(store, field)
    return (
      <PhoneRow
        label={nameOf(field)}
        countryTitle={say(field.title)}
        required={field.must && isOpen}
        disabled={!isOpen}
        error={store.faultOf(keyOf(field))}
        country={{ ...countryOfCode(phone.region), phonecode: phone.dialling }}
        number={phone.number}
        fixedCountry={field.noRegion}
        onNumber={(number) => change({ number })}
        onCountry={({ iso, phonecode }) => change({ region: iso, dialling: phonecode })}
      />
    )
  }),
}
