import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { ActionBar } from '@/components/buttons/ActionBar'
import { LoadState } from '@/components/page/LoadState'
import { QuotationDisplayStatus } from '@/core/api/rfq'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordBody } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { DetailsHeaderCard } from './DetailsHeaderCard'
import type { DetailsStore, RFQButton } from './DetailsStore'
import { RFQGroups } from './RFQGroups'

export interface RFQPageProps {
  store: DetailsStore
  navigation: ScreenNavigation
}

/** What a buyer asks for, and what its reader may do about it. */
export const RFQPage = observer(function RFQPage({ store, navigation }: RFQPageProps) {
  const { trade, line, side, subCategory, rfqId, orderStatus, rfqEditType, rfqNo } = store
  const hasOffered = useRef(false)
  // An offer's form makes way for the page that says it was sent. When that closes, there is nothing left to do here.
  const load = () => (hasOffered.current ? navigation.goBack() : store.requestRFQData())
  useRefresh(load, onOpen, onReturn(navigation))

  const modify = () =>
    navigation.navigate('BuildRFQScreen', {
      Role: line,
      subRole: subCategory,
      rfqEditType,
      rfqId,
      orderStatus,
    })
  const noteOffer = (id?: string) => {
    hasOffered.current = true
    store.noteOffer(id)
  }
  const quote = () =>
    NavigationService.open(
      trade.offer?.write(store, noteOffer) ?? [
        'quotationEdit',
        { DetailsStore: store, isEdit: QuotationDisplayStatus.create },
      ],
    )
  const presses: Record<RFQButton, () => unknown> = {
    BUTTON_MODIFY: modify,
    BUTTON_SHOW_INTEREST: async () => {
      if (await store.showInterest()) Toast.success(translate('lang_sent_successfully'))
    },
    BUTTON_QUOTE_NOW: quote,
  }
  const actions = store.rfqBottomButtons.map((key) => ({ title: translate(key), onPress: presses[key] }))
  return (
    <RecordBody
      navigation={navigation}
      onRefresh={store.requestRFQData}
      foot={<ActionBar actions={actions} />}
    >
      <DetailsHeaderCard
        platform="RFQ"
        trade={trade}
        side={side}
        info={{ ...store.orderBasicInfoRFQ, rfqNo }}
      />
      <LoadState store={store.rfq}>{({ details }) => <RFQGroups groups={details} />}</LoadState>
    </RecordBody>
  )
})
