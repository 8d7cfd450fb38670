/*
 * The screen for one additional cost, made of a label and a value. It creates an
 * AdditionalItemStore, fills it from PackageItem when there is a cost to change, builds the two
 * fields from it and leaves submitting and deleting to LineForm.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { type AdditionalCost, AdditionalItemKey, AdditionalItemStore } from './AdditionalItemStore'
import { LineForm, type LineParams } from './LineForm'

/**
 * Each destKey has to be a key that the store reads back when it checks and builds the line. The
 * defaults are read right here, so init has to come first.
 */
const fieldsOf = (store: AdditionalItemStore): FieldConfig[] => [
  {
    component: 'TextInputItem',
    destKey: AdditionalItemKey.label,
    label: 'ME_mybusiness_additionalcost_lable_display',
    holder: 'ME_mybusiness_additionalcost_holder_display',
    must: true,
    initDefValue: true,
    defValue: store.getLabel,
  },
  {
    component: 'TextInputItem',
    destKey: AdditionalItemKey.value,
    label: 'ME_mybusiness_additionalcost_lable',
    holder: 'ME_mybusiness_additionalcost_holder',
    keyboard: 'numeric',
    valueCheck: 'float',
    must: true,
    initDefValue: true,
    defValue: store.getValue,
  },
]

export default observer(function AdditionalCostScreen({
  route,
  navigation,
}: ScreenProps<LineParams<AdditionalCost>>) {
  // The store is kept for as long as the screen is mounted, so later changes of route.params do
  // not reach it.
  const [store] = useState(() => {
    const made = new AdditionalItemStore()
    if (route.params?.PackageItem) made.init(route.params.PackageItem)
    return made
  })
  // Kept like the store, so redrawing does not build new fields with the starting values.
  const [fields] = useState(() => fieldsOf(store))
  const title = translate('ME_mybusiness_additionalcost_commonheader_title')
  return (
    <LineForm title={title} store={store} fields={fields} params={route.params} navigation={navigation} />
  )
})
