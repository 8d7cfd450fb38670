import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, type View } from 'react-native'
import type { ListHandle } from '@/components/lists/List'
import { AppDimens, height, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { useRetry } from '@/components/media/useRetry'
import { EmptyView } from '@/components/page/EmptyView'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { askFor } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { onShopChange } from '../common/onShopChange'
import { type Point, placeOf } from '../common/startAddCart'
import { CartGuide } from './CartGuide'
import { productLayout } from './layout'
import { ProductFilterSheet } from './ProductFilterSheet'
import { ProductLines } from './ProductLines'
import type { ProductList } from './ProductList'
import { SortBar } from './SortBar'

/** Below the header of a screen: a list of the shop, with what sorts and narrows it. It keeps itself up to date. */
export const ProductListView = observer(function ProductListView({ list }: { list: ProductList }) {
  useRefresh(list.load, onOpen, onShopChange)
  useRefresh(SupplyCart.load, onOpen)
  const { products, filter, keyword } = list
  // What is there stays when the network comes back, and with it the user's place.
  useRetry(filter.hasFailed, () => void filter.load())
  const scroll = useRef<ListHandle>(null)
  const { question } = list
  // Another question is read from its first answer on.
  useEffect(() => {
    if (question) scroll.current?.scrollToOffset({ offset: 0, animated: false })
  }, [question])
  const [first] = products.rows
  const [button, setButton] = useState<Point>()
  // Once the list has come to rest.
  const noteButton = useCallback((view: View | null) => {
    const timer = setTimeout(async () => {
      const place = await placeOf(view)
      if (place.y < height) setButton(place)
    }, 500)
    return () => clearTimeout(timer)
  }, [])
  return (
    <>
      <SortBar list={list} />
      <ProductLines
        ref={scroll}
        pages={products}
        isGrid={productLayout.isGrid}
        isInStore={list.isInStore}
        cartRef={noteButton}
        total={list.totalShow}
        keyword={keyword}
        onRefresh={() => void products.pull()}
        ListHeaderComponent={first?.isByPort === false ? <NothingHere /> : undefined}
        empty={<NothingFound list={list} />}
      />
      <ProductFilterSheet filter={filter} />
      {button && <CartGuide at={button} />}
    </>
  )
})

/** What was found is sold at other ports only. */
const NothingHere = observer(function NothingHere() {
  const start = translate('SS_there_no_matched_product_port')
  return (
    <EmptyView
      icon={images.shipSupply.icon_empty_box()}
      text={`${start}${deliveryPort.port.display}${translate('SS_there_no_matched_product_port_end')}`}
      style={styles.notice}
      iconStyle={styles.box}
    />
  )
})

/** What narrows the list may be too much of it; otherwise a supplier can be asked. */
const NothingFound = observer(function NothingFound({ list: { filter } }: { list: ProductList }) {
  return filter.count > 0 ? (
    <EmptyView
      title={translate('lang_text_noresult')}
      action={translate('lang_reset')}
      onAction={filter.clear}
    />
  ) : (
    <EmptyView
      title={translate('lang_text_noresult')}
      text={translate('SS_not_in_shop')}
      action={translate('SS_upload_your_RFQ')}
      onAction={() => askFor([])}
    />
  )
})

const styles = StyleSheet.create({
  notice: { flexGrow: 0, padding: AppDimens.space },
  box: { width: MySize(120), height: MySize(100) },
})
