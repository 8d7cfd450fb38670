import type { ComponentType } from 'react'
import { MessageType } from '../client/IMConstant'
import { OLD_TEXT } from '../messages/forwarded'
import type { ChatMessage } from '../records'
import { CardBubble } from './CardBubble'
import { FileBubble } from './FileBubble'
import { HistoryBubble } from './HistoryBubble'
import { ImageBubble } from './ImageBubble'
import { TextBubble } from './TextBubble'
import { VideoBubble } from './VideoBubble'
import { VoiceBubble } from './VoiceBubble'
import type { VoicePlayer } from './VoicePlayer'

export interface BubbleProps {
  message: ChatMessage
  isOwn: boolean
  /** Among forwarded messages, on white. */
  isHistory?: boolean
  voices?: VoicePlayer
  /** Whether a photo may go into the phone's album. */
  canSave?: boolean
  onLongPress?: () => void
}

const bubbles: Record<number, ComponentType<BubbleProps>> = {
  [MessageType.text]: TextBubble,
  [OLD_TEXT]: TextBubble,
  [MessageType.image]: ImageBubble,
  [MessageType.video]: VideoBubble,
  [MessageType.voice]: VoiceBubble,
  [MessageType.file]: FileBubble,
}

function bubbleFor({ body, ext }: ChatMessage) {
  const bubble = bubbles[body.type]
  if (bubble !== TextBubble) return bubble
  if (ext?.code) return CardBubble
  return ext?.historyType ? HistoryBubble : TextBubble
}

/** What a message says, in the form of its kind. */
export function MessageContent(props: BubbleProps) {
  const Bubble = bubbleFor(props.message)
  return Bubble ? <Bubble {...props} /> : null
}
