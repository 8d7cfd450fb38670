import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { NoteTipBar } from '@/components/display/NoteBar'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList } from '@/components/lists/PagesList'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { FirstOrderCard } from './FirstOrderCard'
import { MSOrderListStore } from './MSOrderListStore'

/** Once closed, it stays away until the next start. */
const note = observable({ isRead: false })
const close = () =>
  runInAction(() => {
    note.isRead = true
  })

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
  useRefresh(() => open?.refresh(), onOpen, onReturn(navigation))
  return (
    <>
      {!params?.isEnterFromMe && (
        <HeaderBar title={translate('MS_order_enquiry')} onLeftPress={navigation.popToTop} />
      )}
      <PageContainer safeArea={false}>
        <NoteTipBar
          text={translate('MS_you_received_new')}
          noteShow={!note.isRead && Boolean(marks[selected])}
          onPress={close}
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
