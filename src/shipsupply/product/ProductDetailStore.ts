import { makeAutoObservable } from 'mobx'
import { isMyself } from '@/account'
import { MessageTemplate } from '@/chat'
import { Loaded } from '@/components/page/Loaded'
import { loadText } from '@/core/api/texts'
import { Toast } from '@/core/feedback/Toast'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { translate } from '@/i18n/translate'
import { formInFront } from '@/kit/sending/sent'
import { CatalogueApi } from '../api/CatalogueApi'
import { askFor, type OrderedGroup, startOrder } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { priceText } from '../common/prices'
import type { PriceRow, Product, Store } from '../records'
import { chatWithStore } from '../store/chatWithStore'
import { chooseSpec } from './chooseSpec'
import { isOnSale, ShipSupplyProductSpecStore } from './ShipSupplyProductSpecStore'

/** A product at the delivery port: what is chosen of it, who sells it, and what else there is. */
export class ProductDetailStore {
  readonly product = new Loaded(CatalogueApi.getProductDetail, (product) => this.loadAround(product))
  readonly description = new Loaded(loadText)
  readonly storeInfo = new Loaded(CatalogueApi.getStoreInfo)
  readonly storeLicenses = new Loaded(CatalogueApi.getStoreLicense)
  readonly storeReviews = new Loaded(CatalogueApi.getStoreReviews)
  readonly otherProducts = new Loaded(CatalogueApi.getOtherProducts)
  readonly youMayLike = new Loaded(CatalogueApi.getYouMayLikeProducts)
  readonly spec: ShipSupplyProductSpecStore
  private readonly nearest = new Loaded(CatalogueApi.calculatePortsDistance)

  constructor(
    private readonly id: string,
    /** Who sells it. Whoever opens its page has to say so: the product does not. */
    readonly storeId?: string,
    priceId?: string,
  ) {
    this.spec = new ShipSupplyProductSpecStore(() => this.product.data, { priceId })
    makeAutoObservable<this, 'id'>(this, { id: false, storeId: false }, { autoBind: true })
  }

  load() {
    return this.product.load(this.id, this.storeId)
  }

  private loadAround({ id: productId, priceList, descLink }: Product) {
    const { storeId } = this
    const { portId, portName } = deliveryPort.port
    if (descLink) void this.description.load(descLink)
    if (storeId) {
      void this.storeInfo.load(storeId)
      void this.storeLicenses.load(storeId)
      void this.storeReviews.load(storeId)
      void this.otherProducts.load({ storeId, productId, portId })
    }
    void this.youMayLike.load(productId)
    const ports = priceList.flatMap((row) =>
      // Some prices hold for a whole country.
      isOnSale(row) && row.portId !== row.countryId ? row.portId : [],
    )
    if (this.spec.isSoldHere || !ports.length) this.nearest.clear()
    else void this.nearest.load(portName, [...new Set(ports)])
  }

  /** The nearest port that has it, where the delivery port has not. */
  get nearestPort() {
    const portId = this.nearest.data?.[0]?.port2Id
    const row = this.spec.isSoldHere
      ? undefined
      : this.product.data?.priceList.find((one) => isOnSale(one) && one.portId === portId)
    return row?.portName
      ? { portId: row.portId, portName: row.portName, countryId: row.countryId }
      : undefined
  }

  /** The product's own first, then those of what is chosen. */
  get pictures() {
    const own = this.product.data?.imageList.map(({ url }) => url) ?? []
    const chosen = this.spec.selectPriceObj?.imageList ?? []
    return chosen.length ? [...own.slice(0, 1), ...chosen] : own
  }

  async deliverAtNearest() {
    const { nearestPort } = this
    // The shop knows more of the port than the product does.
    if (nearestPort && (await deliveryPort.choose(nearestPort, this.categoryId))) await deliveryPort.load()
  }

  /** The shelf's part on which it stands. */
  get categoryId() {
    return this.product.data?.categoryBreadcrumb?.at(-1)?.id
  }

  /** As far as is known. */
  get hasSeller() {
    return Boolean(this.storeId) && (this.storeInfo.isAwaited || Boolean(this.storeInfo.data))
  }

  /** Nobody buys from himself, nor from nobody. */
  get canAsk() {
    return Boolean(this.storeId) && !isMyself(this.product.data?.companyId)
  }

  get canBuy() {
    return this.canAsk && this.spec.selectPriceObj !== undefined
  }

  /** What is chosen has no price at which it could be ordered. */
  get needsQuotation() {
    const { selectPriceObj: row } = this.spec
    return row !== undefined && this.spec.needsQuotation(row)
  }

  /** What it is, and what is chosen. Nothing while there is none to be had. */
  private get choice() {
    const { data: product } = this.product
    const { selectPriceObj: row } = this.spec
    return product && row && { product, row }
  }

  /** Where there is something to choose, the user does it first. Answers the row that it comes to. */
  private async choose(action: string, askAction?: string) {
    const { choice } = this
    return choice?.product.priceList.length === 1 ? choice.row : this.openChoice(action, askAction)
  }

  private async openChoice(action: string, askAction?: string) {
    const { choice, spec } = this
    if (!choice) return undefined
    const chosen = await chooseSpec(choice.product, {
      priceId: choice.row.id,
      qty: spec.qty,
      action,
      askAction,
    })
    if (chosen) spec.setSelectPriceObj(chosen.row, chosen.qty)
    return chosen?.row
  }

  /** At least how many. */
  async chooseSpec() {
    await this.openChoice(translate('lang_Confirm'))
  }

  async addToCart() {
    const row = await this.choose(translate('lang_addToCart'))
    const seller = row && (await this.seller())
    if (!seller) return
    const { storeId } = seller
    await SupplyCart.add({ productId: this.id, storeId, priceId: row.id, qty: this.spec.qty })
  }

  /** Orders it at its price, or asks for one. */
  async startOrder() {
    const page = formInFront()
    const row = await this.choose(
      translate('SS_product_details_button_Buy_Now'),
      translate('SS_request_for_quotation'),
    )
    const { data: product } = this.product
    const seller = row && (await this.seller())
    if (!seller || !product || !page.isInFront()) return
    const order = [this.orderOf(product, row, seller)]
    if (this.spec.needsQuotation(row)) askFor(order)
    else await startOrder(order)
  }

  /** Whatever has become of the first call. Whoever presses hears why there is none. */
  private async seller() {
    const { storeInfo, storeId } = this
    const seller = storeInfo.data ?? (storeId ? await storeInfo.load(storeId) : undefined)
    if (!seller) Toast.fail(storeInfo.errorMessage)
    return seller
  }

  private orderOf(product: Product, row: PriceRow, seller: Store): OrderedGroup {
    const { id, title, companyId, storeProductId, isByHRB, imageList } = product
    const { specs, impa } = row
    // A price for a whole country holds at the delivery port.
    const { portId, portName } = row.portId === deliveryPort.port.countryId ? deliveryPort.port : row
    const { storeId, storeName, storeLogoUrl } = seller
    const { maxPrice: priceMax, price, ...priced } = this.spec.pricedAs(row)
    return {
      isByHrb: isByHRB,
      sectionId: isByHRB === 1 ? companyId : storeId,
      sectionImage: storeLogoUrl,
      sectionTitle: isByHRB === 1 ? translate('SS_cart_All_Direct_Stores') : storeName,
      data: [
        {
          id,
          name: title,
          storeId,
          storeName,
          companyId,
          storeProductId,
          impa,
          specs,
          portId,
          portName,
          defaultImage: imageList[0]?.url,
          qty: this.spec.qty,
          priceId: row.id,
          ...priced,
          priceMax,
          // The server takes off what a promotion does.
          price: price && row.price,
          needQuotation: this.spec.needsQuotation(row) ? 1 : 0,
        },
      ],
    }
  }

  /** With the product, so that the store knows what it is about. */
  async chat() {
    const { data: product } = this.product
    const seller = await this.seller()
    if (!product || !seller) return
    const { id, title, imageList, isByHRB } = product
    const { selectPriceObj: row } = this.spec
    await chatWithStore(seller, {
      code: MessageTemplate.Supply.PRODUCT,
      id,
      image: imageList[0]?.url,
      title: { text: title },
      subTitle: { text: row && priceText(this.spec.pricedAs(row)) },
      routeParams: { productId: id, priceId: row?.id, storeId: seller.storeId, productName: title, isByHRB },
    })
  }
}
