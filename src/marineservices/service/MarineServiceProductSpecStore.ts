import { makeAutoObservable, observable } from 'mobx'
import { isExtra, isWholesale, itemsOf, priceOf } from '../prices'
import type {
  ChosenSpec,
  ServiceDetails,
  ServiceLine,
  ServicePort,
  ServicesParams,
  SpecCategory,
  SpecItem,
} from '../records'
import { serviceOf } from './ofNow'
import { MarineServicePortStore } from './servicePort'

/**
 * What a user chooses of a service: an item of each category, any extras, and how many. The price follows from that and from
 * the details of now: what another port does not have falls back to its first item.
 */
export class MarineServiceProductSpecStore {
  showProductQty = 1
  /** By category, the item that the user has pressed. */
  private pressed = observable.map<string, string>()
  /** The extras, with their pieces where they are ordered so. */
  private extras = observable.map<string, number>()

  constructor(
    private readonly read: () => ServiceDetails | undefined,
    private readonly port: () => ServicePort = () => MarineServicePortStore.selectPort,
  ) {
    makeAutoObservable<this, 'read' | 'port'>(this, { read: false, port: false }, { autoBind: true })
  }

  private get specifications() {
    return this.read()?.specifications ?? []
  }

  get productSpecArr() {
    return this.specifications.filter((category) => !isExtra(category))
  }

  get additionalServices() {
    return this.specifications.filter(isExtra)
  }

  /** Extras are ordered by the piece, and the service once. */
  get isWholesaleMode() {
    return isWholesale(this.read() ?? {})
  }

  /** It has no price: one has to ask for it. */
  get isRfq() {
    return this.read()?.isRfq !== 0
  }

  /** "DROP": all is chosen on the page of the service, and ordered at once. */
  get selectType() {
    return this.specifications.some(({ selectType }) => selectType === 'DROP') ? 'DROP' : 'RADIO'
  }

  /** Of the categories from which one has to be taken. */
  chosenIn({ id, fields }: SpecCategory) {
    return fields.find((item) => item.id === this.pressed.get(id)) ?? fields[0]
  }

  /** Of an extra: 0 while it is not wanted. */
  piecesOf({ id }: SpecItem) {
    return this.extras.get(id) ?? 0
  }

  onSpecItemClick(category: SpecCategory, itemId: string) {
    this.pressed.set(category.id, itemId)
  }

  onAdditionalItemClick(item: SpecItem) {
    this.onWholesaleQtyChange(item, this.piecesOf(item) ? 0 : 1)
  }

  onWholesaleQtyChange({ id }: SpecItem, pieces: number) {
    this.extras.set(id, pieces)
  }

  onQuantityChange(quantity: number) {
    this.showProductQty = quantity
  }

  private get specs() {
    return this.specifications.flatMap((category): ChosenSpec[] => {
      const { id: specId, includeAdditional, isMandatory, isRetail } = category
      const items = isExtra(category)
        ? category.fields.filter(this.piecesOf)
        : category.fields.filter((item) => item === this.chosenIn(category))
      const fields = items.map((item) => ({
        fieldId: item.id,
        quantity: this.isWholesaleMode ? this.piecesOf(item) : 0,
      }))
      const quantity = isRetail === 1 ? 1 : fields.reduce((sum, field) => sum + field.quantity, 0)
      return fields.length ? [{ specId, quantity, includeAdditional, isMandatory, isRetail, fields }] : []
    })
  }

  get getTotalPrice() {
    const details = this.read()
    return details ? priceOf(details, this.specs, this.showProductQty) : 0
  }

  /** What the form or the cart takes. `havePriceRfq`: it has a price, and the user asks for another one. */
  servicesParams(havePriceRfq = false): ServicesParams | undefined {
    const details = this.read()
    if (!details) return undefined
    const { specs, getTotalPrice, isRfq } = this
    const line: ServiceLine = {
      ...serviceOf(details),
      specs,
      specArr: itemsOf(details, specs),
      quantity: this.isWholesaleMode ? undefined : this.showProductQty,
      totalPrice: isRfq ? undefined : getTotalPrice,
    }
    return {
      isRfq: isRfq || havePriceRfq,
      port: { ...this.port() },
      services: [line],
      totalPrice: getTotalPrice,
    }
  }
}
