import { parseReply } from '@/core/request/parseReply'
import { addressOf } from '@/core/settings/operations'
import { paths } from '../endpoints'
import type { ClientFrame, Login, RelayEvent, ServerFrame, Welcome } from './frames'

/** What the chat server has said, in whatever frames. */
export type Said =
  | { kind: 'welcome'; welcome: Welcome }
  | { kind: 'refusal'; reason: string }
  | { kind: 'sign'; question: number }
  | { kind: 'reply'; number: number; reply: unknown }
  | { kind: 'event'; event: RelayEvent; payload: unknown; cursor?: string }

const write = (frame: ClientFrame) => JSON.stringify(frame)

/** How one chat server is spoken to. Another server means another file like this, and nothing else. */
export const wire = {
  address: () => addressOf(paths.imServerSocket).replace(/^http/, 'ws'),
  signIn: (login: Login) => write({ request: 0, login }),
  /** Both are numbered from 1 on. */
  command: (number: number, record: object) => write({ request: number, record }),
  askForSign: (question: number) => write({ request: -question }),

  /** Nothing for words that the application does not know. */
  read(data: unknown): Said | undefined {
    const frame = parseReply(data) as ServerFrame | string | null
    if (!frame || typeof frame !== 'object') return undefined
    if ('event' in frame) return { kind: 'event', payload: undefined, ...frame }
    const { request, reply, refused } = frame
    if (refused) return { kind: 'refusal', reason: refused }
    if (request > 0) return { kind: 'reply', number: request, reply }
    if (request < 0) return { kind: 'sign', question: -request }
    return { kind: 'welcome', welcome: (reply ?? {}) as Welcome }
  },
}
