import { matches } from '@/common/pinyin'
import type { ChatUser } from '../records'

/** Those whose name has the search in it, with what to highlight. */
export const findContacts = <Contact extends ChatUser>(contacts: readonly Contact[], searchKey: string) =>
  contacts
    .filter(({ imNickName }) => matches(imNickName, searchKey))
    .map((contact) => ({ ...contact, searchKey }))
