import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BannerView } from '@/components/banners/BannerView'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { CollapsibleHeader, useCollapsibleHeader } from '@/components/named/CollapsibleHeader'
import { PageContainer } from '@/components/page/PageContainer'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReconnect, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { CvCard } from '../cvs/CvCard'
import { CrewingHomeStore } from './CrewingHomeStore'
import { Entries } from './Entries'
import { Greeting, useGreetingHeight } from './Greeting'
import { Previews } from './Previews'
import { RankChoices } from './RankChoices'
import { VesselTiles } from './VesselTiles'

/** The first page of the crewing business. */
export default observer(function CrewingHomeScreen() {
  const [store] = useState(() => new CrewingHomeStore())
  useRefresh(store.load, onOpen, onReconnect, onSignIn, onEvent(LANGUAGE_CHANGE))
  const { banners, greeting, recommended } = store
  const { header, room, onScroll } = useCollapsibleHeader(useGreetingHeight())
  return (
    <View style={styles.page}>
      <CollapsibleHeader isDark {...header} title={translate('ME_mybusiness_biz_ConfigData_Crewing_title')}>
        <Greeting store={greeting} />
      </CollapsibleHeader>
      <PageContainer safeArea={false} style={styles.body}>
        <PagesList
          pages={recommended}
          renderItem={(cv) => <CvCard cv={cv} />}
          onScroll={onScroll}
          contentContainerStyle={styles.content}
          ListHeaderComponent={
            <>
              {room}
              <BannerView
                hideTitle
                source={banners.bannersCarousel}
                style={styles.banners}
                onPress={openBanner}
              />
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
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.background },
  // What the header tells shows through.
  body: { backgroundColor: AppColors.transparent },
  content: { paddingBottom: AppDimens.space_small },
  banners: { marginTop: AppDimens.space_small, marginHorizontal: AppDimens.space_small },
})
