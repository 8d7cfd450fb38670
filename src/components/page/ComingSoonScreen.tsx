import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { EmptyView } from './EmptyView'
import { PageContainer } from './PageContainer'

export default observer(function ComingSoonScreen({ navigation }: ScreenProps) {
  return (
    <>
      <HeaderBar title={translate('coming_soon')} navigation={navigation} />
      <PageContainer>
        <EmptyView icon={images.shipSupply.available_soon} title={translate('coming_soon')} />
      </PageContainer>
    </>
  )
})
