import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import PriceBoard from './PriceBoard'
import { reportOnBoard } from './useBoardReports'

/** The price board as a page of its own, which is also the first one of the bunkering business. */
export default observer(function BunkeringPrices({ navigation }: { navigation: ScreenNavigation }) {
  return (
    <>
      <HeaderBar
        title={translate('lang_Bunkering')}
        navigation={navigation}
        onLeftPress={() => {
          reportOnBoard('B2')
          navigation.goBack()
        }}
      />
      <PriceBoard navigation={navigation} />
    </>
  )
})
