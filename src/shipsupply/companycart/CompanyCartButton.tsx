import { observer } from 'mobx-react-lite'
import { NavigationService } from '@/core/navigation/NavigationService'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { ToCart } from '../common/CartButton'
import { CompanyCart } from './CompanyCart'

/** In a header: the way to the cart of companies' own products. */
export const CompanyCartButton = observer(function CompanyCartButton() {
  useRefresh(CompanyCart.load, onOpen)
  return <ToCart count={CompanyCart.count} onPress={() => NavigationService.navigate('ShoppingCartScreen')} />
})
