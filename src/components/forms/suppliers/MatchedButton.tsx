import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { View } from 'react-native'
import { isPlainRecord } from '@/common/emptiness'
import { MyParseFloat, MyParseInt } from '@/common/numbers'
import { ObsUuKeyArray } from '@/common/ObsUuKeyArray'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { SupplierChoice } from '@/core/api/rfq'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import type { MatchKey, SupplierEntry, SuppliersField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { enabling, type FieldProps, isEnabled, loadEnabling, rowOf, say, type Widget } from '../Widget'

/** A supplier as a request carries it. */
export interface ChosenSupplier {
  id: string
  name: string
  logoUrl: string
  isChosen?: 'Y'
  isDisable?: string
}

/** As the supplier screens answer, or as a saved request has it. */
type AnsweredSupplier = SupplierChoice & Partial<ChosenSupplier> & { isCheck?: boolean }

type Kind = 'matchList' | 'otherList'

const listKey = (kind: Kind) => (kind === 'otherList' ? 'invitedSuppliers' : 'matchedSuppliers')

/** The platform's matches come from the search, the buyer's own choice from the other screen. */
const kindOf = ({ naviName }: SupplierEntry): Kind =>
  naviName === 'SupplierSelecting' ? 'otherList' : 'matchList'

export const asChosen = ({ id, name, logoUrl, ...supplier }: AnsweredSupplier): ChosenSupplier => ({
  id,
  name,
  logoUrl,
  isChosen: supplier.isCheck ? 'Y' : supplier.isChosen,
  isDisable: supplier.status ?? supplier.isDisable,
})

function keep(store: FormStore, { relateKey }: SuppliersField, kind: Kind, suppliers: AnsweredSupplier[]) {
  store.set(listKey(kind), suppliers.map(asChosen))
  if (relateKey) store.set('sendToInvited', !store.get(relateKey))
}

function valueFor(store: FormStore, { src, des, val, isInteger, isFloat }: MatchKey) {
  // A chosen port has its id beside its name.
  const value = store.get<string>(val ?? (store.has(des) ? des : src))
  if (isInteger === undefined && isFloat === undefined) return value
  return isInteger ? MyParseInt(value) : MyParseFloat(value)
}

/** What suppliers are sought by. */
const criteriaOf = (store: FormStore, { obsKeys = [] }: SuppliersField) =>
  Object.fromEntries(obsKeys.map((key) => [key.des, valueFor(store, key)]))

/** Suppliers that match what the form said before are no choice any more. */
function matchAnew(store: FormStore, field: SuppliersField) {
  const key = listKey('matchList')
  return reaction(
    () => ({ said: JSON.stringify(criteriaOf(store, field)), matched: store.get<ChosenSupplier[]>(key) }),
    ({ said, matched }, before) => {
      if (said === before.said || matched !== before.matched || !matched?.length) return
      store.set(key, [])
      Toast.info(translate('createrfq_match_again'))
    },
  )
}

export const MatchedSuppliersView = observer(function MatchedSuppliersView(
  props: FieldProps<SuppliersField>,
) {
  const { field, store, navi, role, subRole } = props
  const isOpen = isEnabled(store, field)
  useEffect(() => matchAnew(store, field), [store, field])
  // Whoever is open to all chooses nobody.
  if (field.relateKey && store.get(field.relateKey)) return null

  const open = (entry: SupplierEntry) => {
    const isMatch = entry.observe && kindOf(entry) === 'matchList'
    const preSelects = new ObsUuKeyArray<SupplierChoice>({ key: 'id' })
    const chosen = store.get<ChosenSupplier[]>(listKey(kindOf(entry))) ?? []
    preSelects.replace(chosen.map(({ isDisable, ...supplier }) => ({ ...supplier, status: isDisable })))
    navi.navigate(entry.naviName, {
      role,
      subRole,
      naviTitle: say(entry.naviTitle),
      fixTitle: entry.fixTitle,
      matchParams: isMatch ? criteriaOf(store, field) : undefined,
      preSelects,
      naviCbFun: (suppliers: AnsweredSupplier[]) => keep(store, field, kindOf(entry), suppliers),
    })
  }
  return (
    <View>
      <FieldRow {...rowOf(props)} placeholder={undefined} frame="none" />
      {field.items?.map((entry) => {
        const count = store.get<ChosenSupplier[]>(listKey(kindOf(entry)))?.length
        return (
          <FieldRow
            key={entry.title}
            frame="line"
            value={say(entry.title)}
            extra={count ? String(count) : undefined}
            disabled={!isOpen}
            onPress={() => open(entry)}
          />
        )
      })}
    </View>
  )
})

/** Who gets the request: suppliers that the platform matched, and those that the buyer adds. */
export const MatchedButton: Widget<SuppliersField> = {
  create(store, field) {
    const updateList = (matched: AnsweredSupplier[], invited: AnsweredSupplier[]) => {
      keep(store, field, 'matchList', matched)
      keep(store, field, 'otherList', invited)
    }
    store.create({
      matchedSuppliers: [],
      invitedSuppliers: [],
      sendToInvited: true,
      refMatchedBtn: { updateList },
      ...enabling(field),
    })
  },
  load(store, field) {
    const { defValue } = field
    if (isPlainRecord(defValue)) {
      for (const kind of ['matchList', 'otherList'] as const) {
        const suppliers = defValue[listKey(kind)]
        if (Array.isArray(suppliers)) keep(store, field, kind, suppliers)
      }
    }
    loadEnabling(store, field)
  },
  View: MatchedSuppliersView,
}
