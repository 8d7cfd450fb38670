import { observer } from 'mobx-react-lite'
import { type ComponentType, useLayoutEffect, useRef, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { TabPager, type TabPagerHandle } from '@/kit/page/TabPager'
import { QuotationBody } from '../quotation/QuotationBody'
import { OrderTimelineTab } from '../timeline/OrderTimelineTab'
import { useTrade } from '../trade/trades'
import { wordsOf } from '../trade/words'
import { DetailsStore, type RFQDetailsRecord } from './DetailsStore'
import { RFQPage, type RFQPageProps } from './RFQPage'

type DetailsTab = 'Timeline' | 'RFQ' | 'Quotation'

export interface DetailsParams {
  PARAMS_DATA: RFQDetailsRecord
  PARAMS_TAB_SELECTED?: DetailsTab
}

interface Page {
  tab: DetailsTab
  Body: ComponentType<RFQPageProps>
  isThere(store: DetailsStore, isNamed: boolean): boolean
}

const PAGES: Page[] = [
  {
    tab: 'Timeline',
    Body: OrderTimelineTab,
    // A seller's is known by the quotation, which a link may leave to the request.
    isThere: ({ isOrdered, isSeller, quotationId }, isNamed) =>
      (isOrdered || isNamed) && (!isSeller || quotationId !== ''),
  },
  { tab: 'RFQ', Body: RFQPage, isThere: () => true },
  { tab: 'Quotation', Body: QuotationBody, isThere: ({ quotationId }) => quotationId !== '' },
]

const pageFor = ({ PARAMS_TAB_SELECTED = 'RFQ' }: DetailsParams) =>
  PAGES.findIndex(({ tab }) => tab === PARAMS_TAB_SELECTED)

/** A deal from its request to its delivery. Tabs come as it goes on. */
export default observer(function OrderManagementDetailsScreen({
  navigation,
  route,
}: ScreenProps<DetailsParams>) {
  const { PARAMS_DATA, PARAMS_TAB_SELECTED: tabNow = 'RFQ' } = route.params
  const trade = useTrade(PARAMS_DATA.role)
  const [store] = useState(() => new DetailsStore(trade, PARAMS_DATA))
  const [named, setNamed] = useState([tabNow])
  if (!named.includes(tabNow)) setNamed([...named, tabNow])
  const pager = useRef<TabPagerHandle>(null)
  // A notice or a card may lead back here, to another tab.
  useLayoutEffect(() => {
    store.follow(route.params.PARAMS_DATA, route.params.PARAMS_TAB_SELECTED === 'Timeline')
    pager.current?.goToPage(pageFor(route.params))
  }, [store, route.params])
  const { request, quotation } = wordsOf(trade)
  const titles = { Timeline: 'Timeline', RFQ: request, Quotation: quotation }
  const tabs = PAGES.map(({ tab, isThere }) => isThere(store, named.includes(tab)) && translate(titles[tab]))
  const isSingle = tabs.filter(Boolean).length === 1
  return (
    <>
      <HeaderBar title={translate(isSingle ? request : 'lang_details')} navigation={navigation} />
      <TabPager
        ref={pager}
        tabs={tabs}
        initialPage={pageFor(route.params)}
        renderTabPage={(index) => {
          const { tab, Body } = PAGES[index] ?? { Body: RFQPage }
          // Of another quotation, nothing that was read of the one before may stay.
          const key = tab === 'Quotation' ? store.quotationId : undefined
          return <Body key={key} store={store} navigation={navigation} />
        }}
      />
    </>
  )
})
