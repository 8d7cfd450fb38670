import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SegmentedControl } from '@/components/named/SegmentedControl'
import { QuotationDisplayStatus } from '@/core/api/rfq'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import type { DetailsStore } from '../details/DetailsStore'
import { RFQPage } from '../details/RFQPage'
import { wordsOf } from '../trade/words'
import { QuotationEditStore } from './edit/QuotationEditStore'
import { QuotationBody } from './QuotationBody'

export interface QuotationEditParams {
  /** Of the screen that opens this one. */
  DetailsStore: DetailsStore
  isEdit?: QuotationDisplayStatus
}

/** A seller writes a quotation, or changes one, with the request at hand. */
export default observer(function QuotationEditScreen({
  route,
  navigation,
}: ScreenProps<QuotationEditParams>) {
  // Another page of the same request may lead back here: the form goes on with what it has begun with.
  const [{ DetailsStore: store, isEdit = QuotationDisplayStatus.create }] = useState(route.params)
  const editStore = useWritten(() => new QuotationEditStore(isEdit, store.line, store.trade))
  const [page, show] = useState(1)
  useLayoutEffect(() => store.edit(editStore), [store, editStore])
  useNothingLeft(store.rfq.data !== undefined && !store.isOpen)

  const { request, quotation } = wordsOf(store.trade)
  return (
    <>
      <HeaderBar
        navigation={navigation}
        renderTitle={() => (
          <SegmentedControl
            values={[request, quotation].map(translate)}
            selectedIndex={page}
            onSegmentControlChanged={show}
          />
        )}
      />
      <KeptPages
        count={2}
        selected={page}
        render={(index) =>
          index === 0 ? (
            <RFQPage store={store} navigation={navigation} />
          ) : (
            <QuotationBody store={store} editStore={editStore} navigation={navigation} />
          )
        }
      />
    </>
  )
})
