import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { ImageButton } from '@/components/buttons/ImageButton'
import type { ListHandle } from '@/components/lists/List'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { EVENT_TIMELINE_REFRESH } from '@/core/events/names'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { DetailsStore } from '../details/DetailsStore'
import { DeliveryHeader } from './DeliveryHeader'
import { EntryRow } from './EntryRow'
import { barButton, TimelineInputBar } from './TimelineInputBar'
import { TimelineStore } from './TimelineStore'
import type { TimelineUploads } from './TimelineUploads'

const UNTIL_DRAWN = 300

interface TimelineTabProps {
  store: DetailsStore
  navigation: ScreenNavigation
}

/** What happens to an order: how its delivery stands, and what both sides write about it. */
export const OrderTimelineTab = observer(function OrderTimelineTab({ store, navigation }: TimelineTabProps) {
  const { quotationId } = store.order
  // A notification may name an order by its request alone.
  useRefresh(() => {
    if (!quotationId) void store.requestRFQData()
  }, onOpen)
  const timeline = <OrderTimeline key={quotationId} store={store} navigation={navigation} />
  // What is typed before the quotation is known would be lost.
  return quotationId ? timeline : <LoadState store={store.rfq}>{() => timeline}</LoadState>
})

const OrderTimeline = observer(function OrderTimeline({ store, navigation }: TimelineTabProps) {
  const timeline = useWritten(() => new TimelineStore(store.trade, store.order))
  const list = useRef<ListHandle>(null)
  const { entries, uploads } = timeline
  const order = store.isBuyer && store.trade.order?.(store)
  useRefresh(entries.refresh, onOpen, onEvent(EVENT_TIMELINE_REFRESH), onReturn(navigation))

  const newest = entries.list.at(-1)?.id
  useEffect(() => {
    if (!newest) return
    const show = setTimeout(() => list.current?.scrollToEnd(), UNTIL_DRAWN)
    return () => clearTimeout(show)
  }, [newest])

  const upload = (picked?: TimelineUploads) => {
    if (picked && navigation.isFocused()) navigation.navigate('attachmentManagement', { uploads: picked })
  }
  return (
    <PageContainer avoidKBcover style={styles.page}>
      <View style={styles.body}>
        <DeliveryHeader deal={store} timeline={timeline} navigation={navigation} />
        <ActionBar
          actions={[
            order && { title: translate('lang_View_Order'), onPress: () => NavigationService.open(order) },
          ]}
        />
        <View style={styles.entries}>
          <PagesList
            ref={list}
            pages={entries}
            contentContainerStyle={styles.rows}
            renderItem={(entry, index) => (
              <EntryRow
                entry={entry}
                isLast={index === entries.list.length - 1}
                timeline={timeline}
                navigation={navigation}
              />
            )}
          />
        </View>
      </View>
      {uploads?.hasFailed && (
        <ActionBar
          actions={[
            { title: translate('lang_delete'), onPress: uploads.clear },
            { title: translate('lang_Resend'), onPress: () => upload(uploads) },
          ]}
        >
          <Text style={styles.failed}>{translate('documents_uploaded_failed')}</Text>
        </ActionBar>
      )}
      <TimelineInputBar
        draft={timeline}
        hint={translate('ME_mybusiness_TimelinePage_WriteContent_hint')}
        onSendPress={timeline.sendTimeline}
      >
        <ImageButton
          icon={images.icon.paperclip}
          accessibilityLabel={translate('lang_Attachment')}
          style={barButton}
          onPress={async () => upload(await timeline.pick())}
        />
      </TimelineInputBar>
    </PageContainer>
  )
})

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  body: { flex: 1, backgroundColor: AppColors.background },
  entries: { flex: 1, minHeight: '30%' },
  rows: { paddingVertical: AppDimens.space_small },
  failed: { ...textSmallGrey, flex: 1, color: AppColors.errorText },
})
