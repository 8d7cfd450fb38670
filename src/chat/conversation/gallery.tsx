import { type ReactElement, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { CrewingStatus, MessageTemplate, NotificationEvent } from '../ChatConstants'
import { ChatStore } from '../ChatStore'
import { ChatType, MessageDirection, MessageStatus, MessageType } from '../client/IMConstant'
import { ChatActionPanel } from '../input/ChatActionPanel'
import type { ChatMessage, ChatUser, MessageBody } from '../records'
import { CustomerServiceBar, SuspensionBanner } from './Banners'
import type { BottomListHandle } from './BottomList'
import { CardPreview } from './CardPreview'
import { MessageCell } from './MessageCell'
import { MessageList } from './MessageList'
import { VoicePlayer } from './VoicePlayer'

const scene = (words: string, width = 600, height = 400) =>
  `${SOURCE_URL}/pictures/scene/${width}/${height}/${words}.svg`

const teo: ChatUser = { imUserName: 'teo', imNickName: 'Teo Kai Wen', companyName: 'Tide and Anvil' }

let made = 0
const message = (
  isOwn: boolean,
  said: string | Partial<MessageBody>,
  more: Partial<ChatMessage> = {},
): ChatMessage => ({
  messageId: String(++made),
  conversationId: '',
  chatType: ChatType.single,
  from: isOwn ? 'me' : teo.imUserName,
  direction: isOwn ? MessageDirection.send : MessageDirection.receive,
  status: MessageStatus.succeed,
  timestamp: made,
  body: { type: MessageType.text, ...(typeof said === 'string' ? { text: said } : said) },
  isReadAcked: true,
  ...more,
})

const texts = [
  message(true, '早上好，Lantern Grace 的甲板物料能供应吗？', {
    shouldShowTime: true,
    formattedTime: '09:12',
  }),
  message(false, 'All in stock but the 64 mm mooring rope.'),
  message(false, 'We can offer 60 mm at the same breaking load, see https://ropes.example/60mm.'),
  message(true, 'OK'),
  message(true, 'The superintendent agrees.', { isReadAcked: false }),
  message(true, 'On its way', { status: MessageStatus.pending }),
  message(true, 'This one never arrived', { status: MessageStatus.failed }),
  message(false, '', { ext: { event: NotificationEvent.MESSAGE_RECALLED, who: teo } }),
]

const media = [
  message(false, { type: MessageType.image, remotePath: scene('Rope'), size: { width: 600, height: 400 } }),
  message(true, {
    type: MessageType.video,
    thumbnailRemotePath: scene('Deck', 300, 500),
    duration: 75,
    size: { width: 300, height: 500 },
  }),
  message(true, { type: MessageType.voice, duration: 7 }),
  message(false, { type: MessageType.voice, duration: 42 }),
  message(false, {
    type: MessageType.file,
    displayName: 'Quotation for deck stores.pdf',
    fileLength: 96_256,
  }),
  message(false, 'Chat history', {
    ext: {
      historyType: 'historyChatType',
      chatType: ChatType.single,
      fromName: 'Mara',
      toName: 'Teo',
      record: [...texts.slice(0, 3), message(false, { type: MessageType.image })].map((forwarded) => ({
        ...forwarded,
        fromName: forwarded.from === 'me' ? 'Mara' : 'Teo',
      })),
    },
  }),
]

const enquiry = {
  code: MessageTemplate.Supply.RFQ,
  title: { text: 'Request for quotation' },
  subTitle: { text: 'Deck stores for Lantern Grace, 42 items' },
  image: scene('Deck stores', 300, 300),
  content: [
    ['Port', 'Singapore'],
    ['Needed by', ''],
  ] as [string, string][],
}

const cards = [
  message(false, '', { ext: enquiry }),
  message(true, '', {
    ext: {
      code: MessageTemplate.Chartering.CARGO,
      title: { text: 'Cargo' },
      subTitle: {
        ports: [
          { portName: 'Santos', code2d: 'BR' },
          { portName: 'Qingdao', code2d: 'CN' },
        ],
      },
      content: [['Cargo', '60,000 t soya beans']],
    },
  }),
  message(false, '', {
    ext: {
      code: MessageTemplate.Crewing.CREWING,
      status: CrewingStatus.PENDING_CONFIRM,
      companyId: 'another',
      subTitle: { text: 'Bulk carrier, 21 crew' },
      content: [['Salary', 'USD 48,300']],
    },
  }),
  message(false, '', {
    ext: {
      code: MessageTemplate.Supply.PRODUCT,
      title: { text: 'Mooring rope, 60 mm, 220 m coil' },
      subTitle: { text: 'USD 1,180.00 / coil' },
      image: scene('Rope', 600, 600),
    },
  }),
]

function Messages({ messages, type = ChatType.single }: { messages: ChatMessage[]; type?: ChatType }) {
  const [chatStore] = useState(() => {
    const store = new ChatStore({ conversationId: '', type })
    store.setIMUserMap(new Map([[teo.imUserName, teo]]))
    return store
  })
  const [voices] = useState(() => new VoicePlayer())
  return messages.map((item, index) => (
    <MessageCell
      key={item.messageId}
      item={item}
      previous={messages[index - 1]}
      next={messages[index + 1]}
      chatStore={chatStore}
      voices={voices}
    />
  ))
}

const nothing = () => undefined

/** Ten thousand messages, and fifty more each second while somebody writes. */
function BusyChat() {
  const list = useRef<BottomListHandle>(null)
  const [voices] = useState(() => new VoicePlayer())
  const [chatStore] = useState(() => {
    const store = new ChatStore({ conversationId: '', type: ChatType.single, listRef: list })
    const words = (index: number) => `Message ${index}${', with some more words'.repeat(index % 5)}`
    store.appendMessages(
      Array.from({ length: 10_000 }, (_, index) => message(index % 3 === 0, words(index + 1))),
    )
    return store
  })
  useEffect(() => {
    const timer = setInterval(() => chatStore.appendMessages([message(false, 'One more')]), 20)
    return () => clearInterval(timer)
  }, [chatStore])
  return (
    <View style={{ height: 600 }}>
      <MessageList ref={list} chatStore={chatStore} voices={voices} onPress={nothing} onDrag={nothing} />
      <ChatActionPanel chatStore={chatStore} />
    </View>
  )
}

export const samples: Record<string, () => ReactElement> = {
  'Busy chat': BusyChat,
  'Chat texts': () => <Messages messages={texts} />,
  'Chat media': () => <Messages messages={media} />,
  'Chat cards in a group': () => (
    <>
      <SuspensionBanner until={1_797_994_000_000} />
      <CustomerServiceBar onApply={nothing} />
      <Messages messages={cards} type={ChatType.group} />
      <CardPreview data={enquiry} onSend={nothing} onDismiss={nothing} />
    </>
  ),
}
