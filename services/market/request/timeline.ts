import type { AttachedFile, TimelineEntry } from '@/core/api/rfq'
import { newId, onReset } from '../../records/lists'
import type { User } from '../../records/users'
import type { Deal } from '../deals'
import { tell } from '../notices'
import { sideOf } from '../parties'
import { touch } from '../steps'
import type { Say } from '../texts'
import { filesOf, type StoredFile } from './groups'
import { lineOf } from './lines'

interface Post {
  id: string
  orderId: string
  author: User
  content: string
  attachments: AttachedFile[]
  time: number
  isDeleted?: boolean
}

const posts: Post[] = []
onReset(() => posts.splice(0))

/** The steps that an order's timeline tells, and whether they are about its delivery. */
const TOLD: Record<string, { title: string; isDelivery?: boolean } | undefined> = {
  accept: { title: 'lang_Order_Confirmed' },
  pay: { title: 'lang_Paid' },
  deliver: { title: 'lang_Delivered', isDelivery: true },
  confirm: { title: 'lang_Completed', isDelivery: true },
}

/** Oldest first: what the parties wrote and, in the platform's name, the steps since the acceptance. */
export function timelineOf(order: Deal, reader: User, say: Say, isDeliveryOnly: boolean): TimelineEntry[] {
  const steps = order.history.flatMap(({ step, time }, index) => {
    // Supplies are on their way then; bunkers are reported once they are on board.
    const isShipped = step === 'deliver' && lineOf(order.no.slice(0, 2)).ships
    const told = isShipped ? { title: 'On_going_Delivery', isDelivery: true } : TOLD[step]
    if (!told || (isDeliveryOnly && !told.isDelivery)) return []
    const entry = { avatar: '', userName: '', admin: true, content: say(told.title), attachments: [] }
    return [{ id: `${order.id}-${index}`, ...entry, isPoster: false, time }]
  })
  const written = posts
    .filter(({ orderId, isDeleted }) => orderId === order.id && !isDeleted && !isDeliveryOnly)
    .map(({ id, author, content, attachments, time }) => {
      const { avatar, name: userName, id: userId } = author
      return {
        id,
        avatar,
        userName,
        admin: false,
        content,
        attachments,
        isPoster: userId === reader.id,
        time,
      }
    })
  return [...steps, ...written]
    .sort((a, b) => a.time - b.time)
    .map(({ time, ...entry }) => ({ ...entry, postTime: new Date(time).toISOString() }))
}

/** Writes into the timeline of an order, or answers why not. */
export function post(order: Deal, author: User, content = '', files: StoredFile[] = []) {
  const side = sideOf(order, author)
  if (!side) return 'There is no such record'
  if (!content.trim() && !files.length) return 'There is nothing to post'
  const attachments = filesOf(files)
  touch(order)
  posts.push({ id: newId(), orderId: order.id, author, content, attachments, time: Date.now() })
  const kind = files.length ? 'Timeline_New_Attachment' : 'Timeline_New_Comment'
  tell(order, side === 'buyer' ? 'seller' : 'buyer', kind)
}

export function remove(id: string, author: User) {
  const found = posts.find((entry) => entry.id === id && entry.author.id === author.id)
  if (!found) return 'You can only delete what you wrote'
  found.isDeleted = true
}
