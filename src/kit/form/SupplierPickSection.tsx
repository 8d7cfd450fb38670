import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { SuppliersItem } from '@/components/forms/suppliers/SuppliersItem'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey, textSmallGrey } from '@/components/look/CommonStyles'
import { LoadState } from '@/components/page/LoadState'
import { translate } from '@/i18n/translate'
import { Section } from '../page/Section'
import { FoldLink } from '../record/FoldLink'
import { Spot } from './Spot'
import type { Supplier, Suppliers } from './Suppliers'

export interface SupplierPickSectionProps {
  formStore: Suppliers
  /** Where they are asked for; without a port there are none to choose. */
  portId?: string
  headerTitle?: string
  /** Above the suppliers. */
  headerComponent?: ReactNode
  footerComponent?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Who gets the form. Its faults are those `at` "suppliers". */
export const SupplierPickSection = observer(function SupplierPickSection({
  formStore: store,
  portId = '',
  headerTitle = translate('createrfq_common_select_suppliers'),
  headerComponent,
  footerComponent,
  style,
}: SupplierPickSectionProps) {
  useEffect(() => void store.getSupplierList(portId), [store, portId])

  const { supplierList: all, checkedSuppliers, isAllChecked } = store
  const count = all.length > 0 ? ` (${checkedSuppliers.length}/${all.length})` : ''
  const selectAll = all.length > 1 && (
    <CheckBox
      atEnd
      checked={isAllChecked}
      label={translate('lang_SelectAll')}
      labelStyle={styles.all}
      onPress={() => store.toggleIsAllChecked()}
    />
  )
  const none = <Text style={styles.none}>{translate('lang_No_results_found')}</Text>
  return (
    <View style={[styles.column, style]}>
      {headerComponent}
      {portId !== '' && (
        <Spot at="suppliers">
          <Section title={`${headerTitle}${count}`} end={selectAll}>
            <View style={styles.rows}>
              <LoadState store={store.found} empty={none}>
                {() => (all.length > 0 ? <SupplierRows store={store} /> : none)}
              </LoadState>
            </View>
          </Section>
        </Spot>
      )}
      {footerComponent}
    </View>
  )
})

const SupplierRows = observer(function SupplierRows({ store }: { store: Suppliers }) {
  const noteOf = (supplier: Supplier) => {
    if (store.isHRBSupplier(supplier)) return translate('CH_cargo_details_MS_Recommend')
    return store.isAuthorizedSupplier(supplier) ? translate('asp_title') : ''
  }
  return (
    <>
      {store.showingSupplierList.map((supplier) => {
        const note = noteOf(supplier)
        return (
          <SuppliersItem
            key={supplier.id}
            itemPress
            item={supplier}
            under={note ? <Text style={textSmallGrey}>{note}</Text> : null}
            isCheck={store.isChecked(supplier)}
            disable={store.isHRBSupplier(supplier)}
            onPress={() => store.toggleItemIsChecked(supplier)}
          />
        )
      })}
      <FoldLink folds={store.folds} isOpen={store.isShowingAll} toggle={store.toggleShowingMore} />
    </>
  )
})

const styles = StyleSheet.create({
  column: { gap: AppDimens.space_small },
  // In line with the rows of the form.
  rows: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_min },
  all: textNormalGrey,
  none: { ...textNormalGrey, paddingVertical: AppDimens.space_small },
})
