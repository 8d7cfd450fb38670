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

/** What is asked for and not ordered yet. Only links lead here: our own pages show the tabs of all orders. */
export default observer(function MSEnquiryListScreen({ navigation }: ScreenProps) {
  const [orders] = useState(() => new MSOrderListStore('Open'))
  const [isRead, setRead] = useState(false)
  const { pages, selected, marks } = orders.lists
  const open = pages[selected]
  useRefresh(() => open?.refresh(), onOpen, onReturn(navigation))
  return (
    <>
      <HeaderBar title={translate('MS_order_enquiry')} onLeftPress={navigation.popToTop} />
      <PageContainer safeArea={false}>
        <NoteTipBar
          text={translate('MS_you_received_new')}
          noteShow={!isRead && Boolean(marks[selected])}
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
