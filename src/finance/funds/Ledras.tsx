import { get, has, isObservableObject, runInAction, set } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { PictureSource } from '@/components/look/Picture'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { onPayment } from '../code/onPayment'
import { fundMenu } from './fundMenu'

export interface Fund {
  /** Of a text. */
  title: string
  imgPath: PictureSource
  /** The field of the store that holds its figure, once that is known. */
  valKey: string
  router?: string
  params?: object
}

export interface FundParams {
  Store?: { myFundBar: readonly Fund[]; load?(): unknown }
}

const FundRow = observer(function FundRow({ fund, store }: { fund: Fund; store: object }) {
  const { title, imgPath, valKey, router, params } = fund
  // A field that comes later is seen only where it has been made.
  useEffect(() => {
    if (!has(store, valKey)) runInAction(() => set(store, valKey, ''))
  }, [store, valKey])
  return (
    <FieldRow
      icon={imgPath}
      value={translate(title)}
      extra={String(get(store, valKey) ?? '')}
      onPress={router ? () => NavigationService.openByName(router, params) : undefined}
    />
  )
})

/** The company's accounts with their figures, which stay up to date here. */
export default observer(function Ledras({ navigation, route }: ScreenProps<FundParams | undefined>) {
  const { Store: given } = route.params ?? {}
  // A link can hand in anything.
  const store = given && isObservableObject(given) ? given : fundMenu
  useRefresh(() => store.load?.(), onOpen, onReturn(navigation), onPayment)
  return (
    <RecordPage title={translate('business_ledras')} navigation={navigation} onRefresh={store.load}>
      {store.myFundBar.map((fund) => (
        <Section key={fund.valKey}>
          <FundRow fund={fund} store={store} />
        </Section>
      ))}
    </RecordPage>
  )
})
