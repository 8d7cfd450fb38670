import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChatListStore, NotificationStore } from '@/chat'
import { ActionBar } from '@/components/buttons/ActionBar'
import { NoteBar } from '@/components/display/NoteBar'
import { RecommendedServices } from '@/components/display/RecommendedServices'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { BadgeIcon } from '@/components/media/BadgeIcon'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { PostingCard } from './PostingCard'
import { STATE_NAMES } from './PostingStatus'
import { SellerPage } from './SellerPage'
import { SellShipsStore, STATES } from './SellShipsStore'
import { sellVessel } from './sellVessel'

const TITLES = STATES.map((state) => STATE_NAMES[state])
/** What else the user may need stands behind the 8th card, and behind every tenth after that. */
const [FIRST, EVERY] = [7, 10]

interface SellShipsProps extends Pick<ScreenProps, 'navigation'> {
  /** Below the header of another screen. */
  isEnterFromMe?: boolean
}

/** The vessels that the user, or a guest from this phone, has put up for sale. */
export default observer(function SellShipsScreen({ navigation, isEnterFromMe }: SellShipsProps) {
  const [store] = useState(() => new SellShipsStore())
  const { lists, hasPostings, hasNote } = store
  useRefresh(lists.renew, onReturn(navigation), onSignIn)
  return (
    <>
      {!isEnterFromMe && (
        <HeaderBar
          title={translate('SP_sell_ships')}
          navigation={navigation}
          rightIcon={
            <BadgeIcon
              icon={images.snp.snp_chat}
              style={styles.chat}
              badgeValue={ChatListStore.unreadCount + NotificationStore.unreadTotal}
            />
          }
          rightLabel={translate('HM_message')}
          onRightPress={() => navigation.navigate('ChatListScreen', { showLeftBtn: true })}
        />
      )}
      <PageContainer>
        {hasPostings === false ? (
          <SellerPage store={store} />
        ) : (
          <StatusListsView
            lists={lists}
            titles={hasPostings ? TITLES : []}
            list={(tab) => {
              const pages = lists.pages[tab]
              const state = STATES[tab] ?? 'pending'
              const isEnd = (index: number) => pages?.status === 'end' && index === pages.list.length - 1
              return {
                emptyIcon: images.snp.no_ship,
                emptyText: translate(state === 'onsale' ? 'SP_you_donot_have_ships_on' : 'SP_no_ships_here'),
                ListHeaderComponent:
                  hasNote && pages?.list.length ? (
                    <NoteBar
                      text={translate('SP_my_vessel_note')}
                      style={styles.note}
                      onPress={store.closeNote}
                    />
                  ) : undefined,
                renderItem: (posting, index) => (
                  <>
                    <PostingCard posting={posting} state={state} onChange={lists.renew} />
                    {(index % EVERY === FIRST || (index < FIRST && isEnd(index))) && (
                      <View style={styles.services}>
                        <RecommendedServices showBuTypeData={Role.SaleNPurchase} />
                      </View>
                    )}
                  </>
                ),
              }
            }}
          />
        )}
        <ActionBar
          style={styles.foot}
          actions={[
            {
              title: translate('SP_new_building'),
              weight: 2,
              onPress: () => navigation.navigate('NewBuilding'),
            },
            {
              title: translate('SP_post_ship_for_sale'),
              weight: 3,
              onPress: sellVessel,
            },
          ]}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  // The number stands out of it.
  chat: { alignSelf: 'center', marginRight: AppDimens.space_min },
  // The cards have their distance themselves.
  note: { marginTop: AppDimens.space_small, marginBottom: 0, marginHorizontal: AppDimens.space_small },
  services: { padding: AppDimens.space_small, paddingBottom: 0 },
  foot: { borderRadius: 0 },
})
