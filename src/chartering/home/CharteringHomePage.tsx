import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BANNER_HEIGHT, BannerView } from '@/components/banners/BannerView'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { PageContainer } from '@/components/page/PageContainer'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReconnect, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { MarketFigures } from '../common/MarketFigures'
import { CharteringHomeStore } from './CharteringHomeStore'
import { Entries } from './Entries'
import { NewOnMarket } from './NewOnMarket'

/** The first page of the chartering business. */
export default observer(function CharteringHomePage({ navigation }: { navigation: ScreenNavigation }) {
  const [store] = useState(() => new CharteringHomeStore())
  useRefresh(store.load, onOpen, onReconnect, onSignIn, onEvent(LANGUAGE_CHANGE))
  // The user may have made an offer for one of them.
  useRefresh(store.loadNewest, onReturn(navigation))
  return (
    <>
      <HeaderBar title={translate('CH_Chartering')} navigation={navigation} />
      <PageContainer safeArea={false} onRefresh={store.load}>
        <View>
          <View style={styles.band} />
          <MarketFigures style={styles.figures} />
          <BannerView
            hideTitle
            source={store.banners.bannersCarousel}
            style={styles.banners}
            onPress={openBanner}
          />
        </View>
        <Entries />
        <NewOnMarket store={store} />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  // The header's colour goes on behind the figures and half of the banners.
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: BANNER_HEIGHT / 2,
    backgroundColor: AppColors.darkBlue,
  },
  figures: { paddingHorizontal: AppDimens.space_small },
  banners: { margin: AppDimens.space_small, marginBottom: 0 },
})
