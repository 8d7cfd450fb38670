import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openChoice } from '@/components/overlay/openChoice'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { MarineServiceTabArray, MarineServiceTabbar } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import type { OrderTab } from '../statuses'
import { MSOrderListStore } from './MSOrderListStore'
import { OrderLists } from './OrderLists'

/** What the lists can be narrowed to. */
const KINDS = [
  { title: 'MS_my_order', serviceCategory: undefined },
  { title: 'MS_ruda_zi_dariri', serviceCategory: 'CTM' },
]

const backHome = () =>
  runInAction(() => {
    MarineServiceTabbar.selectedTab = MarineServiceTabArray.homeTabMarineService
  })

export interface MyOrderParams {
  /** The tab to begin with. */
  currentTab?: OrderTab
}

interface OrderListProps {
  navigation: ScreenNavigation
  /** By whoever has led here. */
  asked?: MyOrderParams
  /** Among the tabs of the line, back is its home. */
  onBack?(): void
  /** Below the header of another screen. */
  isEnterFromMe?: boolean
}

/** The user's orders of marine services. */
export default observer(function OrderList({
  navigation,
  asked,
  onBack = backHome,
  isEnterFromMe,
}: OrderListProps) {
  const [orders] = useState(() => new MSOrderListStore(asked?.currentTab))
  // Whoever leads here again means another tab.
  useLayoutEffect(() => {
    if (asked?.currentTab) orders.show(asked.currentTab)
  }, [asked, orders])
  const selected = KINDS.findIndex(({ serviceCategory }) => serviceCategory === orders.serviceCategory)
  const title = translate(KINDS[selected]?.title ?? '')
  const choose = async () => {
    const options = KINDS.map((kind) => translate(kind.title))
    const chosen = await openChoice({ options, selected })
    if (chosen !== undefined) orders.showOnly(KINDS[chosen]?.serviceCategory)
  }
  return (
    <>
      {!isEnterFromMe && (
        <HeaderBar
          onLeftPress={onBack}
          renderTitle={() => (
            <Touchable style={styles.head} onPress={choose}>
              <Text numberOfLines={1} style={styles.title}>
                {title}
              </Text>
              <Picture source={images.icon.arrow_down} size={20} tintColor={AppColors.white} />
            </Touchable>
          )}
          rightIcon={images.icon.search}
          rightLabel={translate('lang_search')}
          onRightPress={() => navigation.navigate('MarineServiceSearchScreen')}
        />
      )}
      <PageContainer safeArea={false}>
        <OrderLists orders={orders} navigation={navigation} />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: AppDimens.space_4 },
  title: {
    flexShrink: 1,
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
})
