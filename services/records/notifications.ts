/*
 * Keeps one list of messages for all users, newest first, which starts with a welcome for each
 * user and grows through `notify`.
 */
import { newId, sampleId, sampleList } from './lists'
import { users } from './users'

const HOUR = 3_600_000

export interface Notification {
  id: string
  userId: string
  /**
   * A function lets the text be made in the reader's language when it is read; a plain string is
   * the same for everyone.
   */
  content: string | ((language?: string) => string)
  createdTime: string
  /** What it is about, with the fields that lead there. */
  bizType: string
  extras?: Record<string, unknown>
  isRead: boolean
}

export const notifications = sampleList(() =>
  users.map(
    ({ id, name }, index): Notification => ({
      id: sampleId('1620000000000000001', index),
      userId: id,
      content: (language) =>
        language === 'zh'
          ? `欢迎加入 Harborly，${name}。您的注册已通过审核。`
          : `Welcome to Harborly, ${name}. Your registration is verified.`,
      createdTime: new Date(Date.now() - (index + 2) * HOUR).toISOString(),
      bizType: 'Buyer_Registration_Verified',
      extras: {},
      isRead: false,
    }),
  ),
)

/** Tells a user what happened in one of the businesses. */
export function notify(
  userId: string,
  content: Notification['content'],
  bizType: string,
  extras?: Record<string, unknown>,
) {
  const createdTime = new Date().toISOString()
  // Adds at the front to keep the newest first, and changes the array in place because
  // `sampleList` resets that same array.
  notifications.unshift({ id: newId(), userId, content, createdTime, bizType, extras, isRead: false })
}
