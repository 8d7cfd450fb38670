/*
 * Lists the messages that were forwarded inside another one. They are unpacked from the target
 * message, passed through asReceived and drawn as rows. One voice player serves the whole list and
 * is stopped when the screen goes.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { List } from '@/components/lists/List'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { VoicePlayer } from '../conversation/VoicePlayer'
import { asReceived, forwardedIn } from '../messages/forwarded'
import type { ChatMessage } from '../records'
import { ChatHistoryMessageRow } from './ChatHistoryMessageRow'

export interface HistoryParams {
  /** The message that carries the forwarded ones. */
  targetMessage?: ChatMessage
  title?: string
}

export default observer(function ChatHistoryScreen({ route, navigation }: ScreenProps<HistoryParams>) {
  const { targetMessage, title } = route.params
  const [voices] = useState(() => new VoicePlayer())
  // The method itself is the cleanup and is called without its object, so stop must not depend on
  // how it is called.
  useEffect(() => voices.stop, [voices])
  // Worked out again only for another target message. Since map also passes the index, a second
  // parameter added to asReceived would receive it.
  const messages = useMemo(() => forwardedIn(targetMessage).map(asReceived), [targetMessage])
  return (
    <>
      <HeaderBar title={title} navigation={navigation} />
      <PageContainer>
        <List
          data={messages}
          keyExtractor={(message, index) => message.messageId ?? `${index}`}
          renderItem={({ item }) => <ChatHistoryMessageRow item={item} voices={voices} />}
        />
      </PageContainer>
    </>
  )
})
