import { observable } from 'mobx'

/** The open screens on which something was entered that has not been sent, by their keys: searches and chats among them. */
export const unsent = observable.set<string>()
/** Those that are forms: whoever leaves one is asked, or finds it again. */
export const forms = new Set<string>()

export const isUnsent = (screen: string) => unsent.has(screen)

export const isHalfWritten = (screen: string) => forms.has(screen) && unsent.has(screen)
export const isAnyHalfWritten = () => [...forms].some(isUnsent)
