import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { View } from 'react-native'
import { BannerView } from '@/components/banners/BannerView'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { PageContainer } from '@/components/page/PageContainer'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReconnect, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { CvCard } from '../cvs/CvCard'
import { CrewingHomeStore } from './CrewingHomeStore'
import { Entries } from './Entries'
import { Greeting } from './Greeting'
import { Previews } from './Previews'
import { RankChoices } from './RankChoices'
import { VesselTiles } from './VesselTiles'

const BANNER = AppDimens.width - 2 * AppDimens.space_small

/** The first page of the crewing business. */
export default observer(function CrewingHomeScreen({ navigation }: { navigation: ScreenNavigation }) {
  const [store] = useState(() => new CrewingHomeStore())
  useRefresh(store.load, onOpen, onReconnect, onSignIn, onEvent(LANGUAGE_CHANGE))
  const { banners, words, picture, recommended } = store
  return (
    <>
      <HeaderBar title={translate('ME_mybusiness_biz_ConfigData_Crewing_title')} navigation={navigation} />
      <PageContainer safeArea={false}>
        <PagesList
          pages={recommended}
          renderItem={(cv) => <CvCard cv={cv} />}
          contentContainerStyle={{ paddingBottom: AppDimens.space_small }}
          ListHeaderComponent={
            <>
              <Greeting words={words} picture={picture}>
                <BannerView
                  source={banners.bannersCarousel}
                  width={BANNER}
                  height={BANNER / 3}
                  onPress={openBanner}
                />
              </Greeting>
              <Entries />
              <VesselTiles />
              <Previews store={store} />
              <RankChoices store={store} />
            </>
          }
          // Without any, the page ends with what is above.
          ListEmptyComponent={<View />}
        />
      </PageContainer>
    </>
  )
})
