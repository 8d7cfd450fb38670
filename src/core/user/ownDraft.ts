import { loadValue, saveValue } from '../storage/stored'
import { ownKey } from './ownKey'

/**
 * Something half written that the phone keeps for its user. What a guest has written belongs to whoever signs in next. Its
 * line of business has `forgetGuests` run by `keepForOwner`: whoever signs out leaves nothing to the next guest.
 */
export class OwnDraft<Draft extends object> {
  constructor(
    private readonly name: string,
    /** Where the user has one already, it makes way: halves of two would be neither. One that holds several can keep both. */
    private readonly join: (own: Draft, guests: Draft) => Draft = (_, guests) => guests,
  ) {}

  async read(): Promise<Draft | undefined> {
    const own = ownKey(this.name)
    const draft = (await loadValue<Draft>(own)) ?? undefined
    if (own === this.name) return draft
    const written = await loadValue<Draft>(this.name)
    if (!written) return draft
    const all = draft ? this.join(draft, written) : written
    if (await saveValue(own, all)) await this.forgetGuests()
    return all
  }

  /** Without a draft, there is none any more, nor what its user has written as a guest. Answers whether the phone has kept it. */
  save = async (draft?: Draft) => {
    const isKept = await saveValue(ownKey(this.name), draft)
    if (!draft) await this.forgetGuests()
    return isKept
  }

  forgetGuests = () => saveValue(this.name, null)
}
