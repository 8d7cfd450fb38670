import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AddButton } from '@/components/buttons/AddButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import type { SupplierChoice } from '@/core/api/rfq'
import { ShowMessage } from '@/core/feedback/alerts'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import type { PreferredField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { type FieldProps, keyOf, say, type Widget } from '../Widget'
import { SuppliersItem } from './SuppliersItem'

/** The keys of the list, and of two switches that say which option is open. */
const targetsOf = ({ keysMap = [] }: PreferredField) => keysMap.map(({ des }) => des)

function openOption(store: FormStore, field: PreferredField, index: number) {
  const [, isFirst, isSecond] = targetsOf(field)
  store.set(keyOf(field), index !== 0)
  if (isFirst) store.set(isFirst, index === 0)
  if (isSecond) store.set(isSecond, index !== 0)
}

/** The suppliers that the user's company prefers in this line of business. */
function usePreferred(category = '', subCategory?: string) {
  const [preferred, setPreferred] = useState<SupplierChoice[]>([])
  useEffect(() => {
    let isOpen = true
    void REVIZERodirad.getPreSupRFQ({ category, subCategory, keyword: '' }).then((answer) => {
      if (!isOpen) return
      if (isDone(answer) && Array.isArray(answer.data)) setPreferred(answer.data)
      else ShowMessage(translate('createrfq_common_preferred_failed'))
    })
    return () => {
      isOpen = false
    }
  }, [category, subCategory])
  return preferred
}

const PreferredPanel = observer(function PreferredPanel({
  field,
  store,
  navi,
  role,
  subRole,
}: FieldProps<PreferredField>) {
  const { openTitles = [], listTitles = [] } = field
  const [listKey = ''] = targetsOf(field)
  const preferred = usePreferred(role, subRole)
  const chosen = store.get<SupplierChoice[]>(listKey) ?? []
  const openIndex = store.get(keyOf(field)) ? 1 : 0

  const add = () =>
    navi.navigate('SupplierSearching', {
      role,
      subRole,
      naviTitle: say(field.addbtnTitle),
      naviCbFun(suppliers: SupplierChoice[]) {
        const before = store.get<SupplierChoice[]>(listKey) ?? []
        const isNew = ({ id }: SupplierChoice) => !before.some((known) => known.id === id)
        store.set(listKey, [...before, ...suppliers.filter(isNew)])
        openOption(store, field, 1)
      },
    })
  const rows = (suppliers: SupplierChoice[]) =>
    suppliers.map((supplier) => {
      const others = chosen.filter(({ id }) => id !== supplier.id)
      const isCheck = others.length < chosen.length
      const toggle = () => store.set(listKey, isCheck ? others : [supplier, ...chosen])
      return <SuppliersItem key={supplier.id} item={supplier} itemPress isCheck={isCheck} onPress={toggle} />
    })

  return (
    <View style={styles.panel}>
      <Text style={textSmallGrey}>{translate('rfq_marineservice_openrange_op')}</Text>
      {openTitles.map((title, index) => (
        <CheckBox
          key={title}
          kind="radio"
          atEnd
          labelStyle={styles.grows}
          label={index === 0 ? say(title) : `${say(title)} (${chosen.length})`}
          checked={openIndex === index}
          onPress={() => openOption(store, field, index)}
        />
      ))}
      {openIndex === 1 && (
        <>
          <Text style={styles.heading}>{say(listTitles[0])}</Text>
          {rows(preferred)}
          <Text style={styles.heading}>{say(listTitles[1])}</Text>
          {rows(chosen)}
        </>
      )}
      <AddButton title={say(field.addbtnTitle)} onPress={add} />
    </View>
  )
})

/** Whether the request goes to everyone, or to suppliers that the buyer prefers. */
export const SupplierePicker: Widget<PreferredField> = {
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
