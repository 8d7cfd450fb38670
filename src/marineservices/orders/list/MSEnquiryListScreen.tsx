import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { NoteTipBar } from '@/components/display/NoteBar'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList } from '@/components/lists/PagesList'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { FirstOrderCard } from './FirstOrderCard'
import { MSOrderListStore } from './MSOrderListStore'

/** Once closed, it stays away until the next start, or the next user. */
const note = observable({ isRead: false })
const setRead = (isRead: boolean) =>
  runInAction(() => {
    note.isRead = isRead
  })
forgetAtSignOut(() => setRead(false))

const REFRESH_LIST = 'refresh_marine_service_list'

export interface EnquiryListParams {
  /** Below the header of another screen. */
  isEnterFromMe?: boolean
}

/** What is asked for and not ordered yet. Only links lead here: our own pages show the tabs of all orders. */
export default observer(function MSEnquiryListScreen({
  navigation,
  route: { params },
}: ScreenProps<EnquiryListParams | undefined>) {
  const [orders] = useState(() => new MSOrderListStore('Open'))
  const { pages, selected, marks } = orders.lists
  const open = pages[selected]
  useRefresh(() => open?.refresh(), onOpen, onReturn(navigation), onEvent(REFRESH_LIST))
  return (
    <>
      {!params?.isEnterFromMe && (
        <HeaderBar title={translate('MS_order_enquiry')} onLeftPress={navigation.popToTop} />
      )}
      <PageContainer safeArea={false}>
        <NoteTipBar
          text={translate('MS_you_received_new')}
          noteShow={!note.isRead && Boolean(marks[selected])}
          onPress={() => setRead(true)}
        />
        {open && (
          <PagesList
            pages={open}
            emptyText={translate('MS_no_order')}
            renderItem={(order) => <FirstOrderCard order={order} />}
          />
        )}
      </PageContainer>
    </>
  )
})
