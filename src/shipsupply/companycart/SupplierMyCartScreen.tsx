import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { TabPager } from '@/kit/page/TabPager'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { CartBody, editCart } from '../cart/CartPage'
import { SupplyCart } from '../cart/SupplyCart'
import CompanyCartPage from './CompanyCartPage'
import { otherNumber, supplyNumber } from './cartNumbers'

/** Both carts under tabs. */
export default observer(function SupplierMyCartScreen({ navigation }: ScreenProps) {
  const [shown, show] = useState(0)
  useRefresh(SupplyCart.load, onOpen)
  const tabs = [
    `${translate('SS_Ship_Supply_supplier_cart')} (${otherNumber()})`,
    `${translate('SS_Others')} (${supplyNumber()})`,
  ]
  return (
    <>
      <HeaderBar
        title={translate('SS_cart_shoppingCart')}
        navigation={navigation}
        {...(shown === 1 && editCart())}
      />
      <TabPager
        tabs={tabs}
        onChangeTab={show}
        renderTabPage={(index) =>
          index === 0 ? (
            <CompanyCartPage navigation={navigation} isForShop />
          ) : (
            <CartBody navigation={navigation} />
          )
        }
      />
    </>
  )
})
