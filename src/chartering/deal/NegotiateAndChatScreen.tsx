import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Suspense, useEffect, useState } from 'react'
import { BizType, EmbeddedChatView } from '@/chat'
import { HeaderBar } from '@/components/header/HeaderBar'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { type ChatForm, chatHead } from './chatHead'
import type { DealParams } from './DealScreen'
import { loadedDeal } from './loadedDeal'
import { NegotiatedTerms } from './NegotiatedTerms'
import { readOffer } from './offerMessage'

/** How the chat tells the two sides apart. */
const SendRole = { CH_SELLER: 'CH_SELLER', CH_BUYER: 'CH_BUYER' } as const

interface Chat {
  State: { messages: readonly { msgDetail: string }[] }
}

export type NegotiationParams = DealParams & ChatForm

/** Both sides talk about an offer, with its terms in sight. */
export default observer(function NegotiateAndChatScreen({
  navigation,
  route,
}: ScreenProps<NegotiationParams>) {
  const { chatType, chatResource, ...known } = route.params
  const [offer] = useState(() => loadedDeal())
  const [chat, setChat] = useState<Chat | null>(null)
  useRefresh(() => offer.load(known), onOpen, onReturn(navigation))
  // Revised terms arrive as a message.
  useEffect(
    () =>
      reaction(
        () => chat?.State.messages.findLast(({ msgDetail }) => readOffer(msgDetail))?.msgDetail,
        () => void offer.reload(),
      ),
    [chat, offer],
  )
  return (
    <>
      <HeaderBar
        title={translate(chatType === 'chat' ? 'CH_footer_chat' : 'CH_Negotiate')}
        navigation={navigation}
      />
      <PageContainer>
        <LoadState store={offer}>
          {(record) => (
            <>
              <NegotiatedTerms
                offer={record}
                head={chatHead(record, { chatType, chatResource })}
                navigation={navigation}
              />
              <Suspense>
                <EmbeddedChatView
                  ref={setChat}
                  route={route}
                  navi={navigation}
                  bizType={BizType.CHARTERING}
                  side={{ sendRole: record.isOrder ? SendRole.CH_SELLER : SendRole.CH_BUYER }}
                />
              </Suspense>
            </>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})
