import { NavigationService } from '@/core/navigation/NavigationService'
import type { Contact } from '@/kit/form/Contact'

interface Asked {
  contact: Contact
  /** Whether the guest goes on. */
  answer(isGiven: boolean): void
}

let asked: Asked | undefined

/** Asks a guest how agencies can answer, and says whether the request may go out: also when the guest has signed in instead. */
export const askContact = (contact: Contact) =>
  new Promise<boolean>((answer) => {
    asked = { contact, answer }
    NavigationService.navigate('ContactDetailScreen')
  })

/** For the screen that asks. */
export const whoIsAsked = () => asked

export function answerContact(isGiven: boolean) {
  asked?.answer(isGiven)
  asked = undefined
}
