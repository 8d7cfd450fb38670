import { observable } from 'mobx'
import type { ChatAccount } from './records'

/** The chat account of whoever uses the application, for everything below the stores. Empty until it is known. */
export const chatAccount = observable.box<Partial<Omit<ChatAccount, 'imPassword'>>>({}, { deep: false })

/** The user's chat id. */
export const myChatId = () => chatAccount.get().imUserName ?? ''
