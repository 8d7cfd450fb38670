import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { MyCargoes } from './MyDeals'

interface Props {
  navigation: ScreenNavigation
  /** Below the header of another screen. */
  isEnterFromMe?: boolean
}

/** The charterer's own enquiries, and the deals that have come of them. */
export default observer(function MyCargoScreen({ navigation, isEnterFromMe }: Props) {
  return (
    <>
      {!isEnterFromMe && <HeaderBar title={translate('CH_mycargo_title')} navigation={navigation} />}
      <PageContainer safeArea={false}>
        <MyCargoes navigation={navigation} />
      </PageContainer>
    </>
  )
})
