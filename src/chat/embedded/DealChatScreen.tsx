/*
 * Finds the conversation that belongs to a deal and then gives way to the ordinary chat screen.
 * The route params are turned into an opening, which the loader resolves to a conversation id and
 * type; LoadState then renders Entrance, which draws nothing and only navigates. The title and the
 * draft travel along to the chat.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { dealIds } from '../deals/dealIds'
import { type ChatParams, openChat } from '../openChat'
import type { DealIds } from '../records'
import { type DealParams, loadDealConversation, openingOf } from './dealConversation'
import { WhenSeen } from './WhenSeen'

export interface DealChatParams extends DealParams, DealIds {
  categary?: 'mall'
  title?: string
  titleId?: string
  companyName?: string
  nickName?: string
  /** What its user may want to say there. */
  draft?: string
}

/** Leads into the chat about a deal, where nothing but the deal is known. */
export default observer(function DealChatScreen({ route, navigation }: ScreenProps<DealChatParams>) {
  const { params } = route
  const [conversation] = useState(() => new Loaded(loadDealConversation))
  // Runs before the first paint and again when the params change. Params that give no opening
  // start no load.
  useLayoutEffect(() => {
    const opening = openingOf(params)
    if (opening) void conversation.load(opening)
  }, [conversation, params])

  // The first one that is not empty wins: with a companyName and a nickName but no titleId, the
  // company is shown.
  const title = params.titleId || params.companyName || params.nickName || params.title
  return (
    <>
      <HeaderBar title={title} navigation={navigation} />
      <PageContainer>
        <LoadState store={conversation}>
          {({ conversationId, type }) => (
            <WhenSeen navi={navigation}>
              <Entrance
                chat={{ conversationId, type, title, draft: params.draft, ...dealIds(params) }}
                navigation={navigation}
              />
            </WhenSeen>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})

/** The chat takes the place of this screen, or is gone back to when it is open already. */
function Entrance({ chat, navigation }: { chat: ChatParams; navigation: ScreenNavigation }) {
  // Keeps the chat of the first render. The parent builds a new object each time it renders, which
  // would run the effect again and go back one screen too many.
  const [params] = useState(chat)
  useEffect(() => {
    // Leaving comes first, so that the way back from the chat does not lead through this screen,
    // which would open the chat once more.
    navigation.goBack()
    openChat(params)
  }, [params, navigation])
  return null
}
