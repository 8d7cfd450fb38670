import { makeAutoObservable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { latest } from '@/common/latest'
import { ObsUuKeyArray } from '@/common/ObsUuKeyArray'
import { deepCopy } from '@/common/records'
import { ButtonBar } from '@/components/buttons/ButtonBar'
import { Check } from '@/components/inputs/Check'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { SupplierChoice } from '@/core/api/rfq'
import { ShowMessage } from '@/core/feedback/alerts'
import { ErrorCode } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { addButton } from '../addButton'
import type { FieldConfig } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { type FieldProps, keyOf, say, type Widget } from '../Widget'
import { SuppliersItem } from './SuppliersItem'

/** The choice of preferred suppliers that is open now; there is one at a time. */
class PreferredSuppliers {
  openIndex = 0
  Preffered = new ObsUuKeyArray<SupplierChoice>({ key: 'id' })
  Selected = new ObsUuKeyArray<SupplierChoice>({ key: 'id' })

  constructor() {
    makeAutoObservable(this, { Preffered: false, Selected: false }, { autoBind: true })
    forgetAtSignOut(this.forget)
  }

  open(index: number) {
    this.openIndex = index
  }

  start(index: number, selected: SupplierChoice[]) {
    this.openIndex = index
    this.Selected.replace(selected)
  }

  load = latest((category: string, subCategory?: string) =>
    REVIZERodirad.getPreSupRFQ({ category, subCategory, keyword: '' }),
  )

  private forget() {
    this.Preffered.replace([])
    this.Selected.replace([])
  }
}

export const Store = new PreferredSuppliers()

async function loadPreferred(role = '', subRole?: string) {
  const answer = await Store.load(role, subRole)
  if (!answer) return
  if (answer.errorCode === ErrorCode.SUCCESS && Array.isArray(answer.data))
    Store.Preffered.replace(answer.data)
  else ShowMessage(translate('createrfq_common_preferred_failed'))
}

/** The keys of the list, and of two switches that say which option is open. */
const targetsOf = ({ keysMap = [] }: FieldConfig) => keysMap.map(({ des }) => des)

function openOption(store: FormStore, field: FieldConfig, index: number) {
  Store.open(index)
  const [, isFirst, isSecond] = targetsOf(field)
  store.set(keyOf(field), index !== 0)
  if (isFirst) store.set(isFirst, index === 0)
  if (isSecond) store.set(isSecond, index !== 0)
}

const PreferredPanel = observer(function PreferredPanel(props: FieldProps) {
  const { field, store, navi, role, subRole } = props
  const { openTitles = [], listTitles = [] } = field
  const { Preffered, Selected, openIndex } = Store
  const [listKey = ''] = targetsOf(field)

  useEffect(() => {
    Store.start(store.get(keyOf(field)) ? 1 : 0, [...(store.get<SupplierChoice[]>(listKey) ?? [])])
    void loadPreferred(role, subRole)
  }, [store, field, listKey, role, subRole])

  const report = () => store.set(listKey, deepCopy(Selected.list.slice()))
  const add = () =>
    navi.navigate('SupplierSearching', {
      role,
      subRole,
      naviTitle: say(field.addbtnTitle),
      naviCbFun(suppliers: SupplierChoice[]) {
        Selected.concat(suppliers)
        report()
        openOption(store, field, 1)
      },
    })
  const rows = (suppliers: SupplierChoice[]) =>
    suppliers.map((supplier) => {
      const isCheck = Selected.list.some(({ id }) => id === supplier.id)
      const toggle = () => {
        if (isCheck) Selected.remove(supplier)
        else Selected.unshift(supplier)
        report()
      }
      return <SuppliersItem key={supplier.id} item={supplier} itemPress isCheck={isCheck} onPress={toggle} />
    })

  return (
    <View style={styles.panel}>
      <Text style={textSmallGrey}>{translate('rfq_marineservice_openrange_op')}</Text>
      {openTitles.map((title, index) => (
        <Check
          key={title}
          kind="radio"
          atEnd
          labelStyle={styles.grows}
          label={index === 0 ? say(title) : `${say(title)} (${Selected.length})`}
          checked={openIndex === index}
          onPress={() => openOption(store, field, index)}
        />
      ))}
      {openIndex === 1 && (
        <>
          <Text style={styles.heading}>{say(listTitles[0])}</Text>
          {rows(Preffered.list)}
          <Text style={styles.heading}>{say(listTitles[1])}</Text>
          {rows(Selected.list)}
        </>
      )}
      <ButtonBar {...addButton} titles={[say(field.addbtnTitle)]} onPress={add} />
    </View>
  )
})

/** Whether the request goes to everyone, or to suppliers that the buyer prefers. */
export const SupplierePicker: Widget = {
  create(store, field) {
    const [list = ''] = targetsOf(field)
    store.create({ [keyOf(field)]: false, [list]: [] })
  },
  load: () => undefined,
  View: PreferredPanel,
}

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  grows: { flex: 1 },
  heading: {
    marginTop: AppDimens.space_small,
    fontSize: AppDimens.font_size_small,
    fontWeight: AppDimens.weight_600,
    color: AppColors.labelColor,
  },
})
