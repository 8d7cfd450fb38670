import { observer } from 'mobx-react-lite'
import { Suspense, useEffect, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import { BusinessStrip } from './BusinessStrip'
import { businessOrders } from './businesses'

export interface BuyOrSellParams {
  /** Else what the company sells. */
  isBuyOrder?: boolean
}

/**
 * The orders of one side in all lines of business, each in the list that its own line has. What is done from there comes back
 * here: see `backToOrders`.
 */
export default observer(function MeBuyOrSellOrderScreen({
  navigation,
  route,
}: ScreenProps<BuyOrSellParams | undefined>) {
  const isBuyOrder = route.params?.isBuyOrder ?? false
  const [businesses] = useState(() => businessOrders(isBuyOrder ? 'bought' : 'sold'))
  const [selected, select] = useState(0)
  useEffect(() => {
    NavigationService.setNavigation(navigation)
    return () => NavigationService.setNavigation()
  }, [navigation])
  const search = businesses[selected]?.search
  return (
    <>
      <HeaderBar
        title={translate(isBuyOrder ? 'ME_buy_order' : 'ME_sell_order')}
        navigation={navigation}
        rightIcon={search && images.icon.search}
        rightLabel={translate('lang_search')}
        onRightPress={search && (() => NavigationService.open(search))}
      />
      <BusinessStrip
        labels={businesses.map(({ title }) => translate(title))}
        selected={selected}
        onSelect={select}
      />
      <PageContainer safeArea={false}>
        <KeptPages
          count={businesses.length}
          selected={selected}
          render={(index) => {
            const List = businesses[index]?.List
            return <Suspense>{List && <List navigation={navigation} isEnterFromMe />}</Suspense>
          }}
        />
      </PageContainer>
    </>
  )
})
