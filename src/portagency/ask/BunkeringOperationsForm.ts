/*
 * Holds the bunkers a vessel takes, with supplier and surveyor, as text while they are edited.
 * `fill` turns a call or a draft into that text through the two followers, the setters change it,
 * and `getForm` turns it back into a record with trimmed names and numeric quantities. The checks
 * are split: `findMissing` looks at the quantities and `validate` at the two parties, so neither
 * stands in for the other.
 */
import { makeAutoObservable } from 'mobx'
import { MyParseFloat } from '@/common/numbers'
import { type Fault, missing } from '@/components/forms/Check'
import { follower, rowFollower } from '@/kit/form/follower'
import type { BunkeringJob } from '../records'

/** As it is typed. */
export interface TypedBunker {
  bunkerType: string
  quantity: string
}

/** What a call has, or a draft of it. */
interface Known extends Omit<BunkeringJob, 'bunkers'> {
  bunkers?: readonly { bunkerType: string; quantity: string | number }[]
}

/** What the vessel bunkers. From whom, and who measures it, the agency has to know by the time its account is accepted. */
export class BunkeringOperationsForm {
  bunkers: TypedBunker[] = []
  bunkerSupplier = ''
  bunkerSurveyor = ''
  private follow = follower<BunkeringOperationsForm>(this)
  /**
   * A row counts as the same one by its grade, whatever its quantity.
   */
  private followBunkers = rowFollower<TypedBunker>((one, other) => one.bunkerType === other.bunkerType)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  findMissing(): Fault | undefined {
    // Negating `> 0` also catches NaN, which a test for `<= 0` would let through.
    const open = this.bunkers.find(({ quantity }) => !(MyParseFloat(quantity) > 0))
    return open && missing(`bunker ${open.bunkerType}`, 'lang_Quantity_MT')
  }

  /** Before an account is accepted. */
  validate(): Fault | undefined {
    if (!this.bunkerSupplier.trim()) return missing('bunkerSupplier', 'PA_bunker_supplier')
    if (!this.bunkerSurveyor.trim()) return missing('bunkerSurveyor', 'PA_bunker_surveyor')
  }

  getForm(): BunkeringJob {
    return {
      bunkers: this.bunkers.map(({ bunkerType, quantity }) => ({
        bunkerType,
        quantity: MyParseFloat(quantity),
      })),
      bunkerSupplier: this.bunkerSupplier.trim(),
      bunkerSurveyor: this.bunkerSurveyor.trim(),
    }
  }

  fill({ bunkers = [], bunkerSupplier = '', bunkerSurveyor = '' }: Known = {}) {
    // A record brings numbers and a draft brings text; the fields need text in both cases.
    const now = bunkers.map(({ bunkerType, quantity }) => ({ bunkerType, quantity: String(quantity) }))
    this.bunkers = this.followBunkers(this.bunkers, now)
    this.follow({ bunkerSupplier, bunkerSurveyor })
  }

  add(bunkerType: string) {
    this.bunkers.push({ bunkerType, quantity: '' })
  }

  remove(bunker: TypedBunker) {
    // Compares by identity, so it needs the row out of `bunkers` itself; an equal copy would
    // remove nothing.
    this.bunkers = this.bunkers.filter((one) => one !== bunker)
  }

  setQuantity(bunker: TypedBunker, quantity: string) {
    bunker.quantity = quantity
  }

  setBunkerSupplier(text: string) {
    this.bunkerSupplier = text
  }

  setBunkerSurveyor(text: string) {
    this.bunkerSurveyor = text
  }
}
