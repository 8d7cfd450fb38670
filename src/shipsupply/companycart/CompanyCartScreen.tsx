import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import CompanyCartPage from './CompanyCartPage'

export default observer(function CompanyCartScreen({ navigation }: ScreenProps) {
  return (
    <>
      <HeaderBar title={translate('SS_cart_shoppingCart')} navigation={navigation} />
      <CompanyCartPage navigation={navigation} />
    </>
  )
})
