import { makeAutoObservable } from 'mobx'
import { companyMay, signedIn } from '@/account'
import { ConversationStore } from '@/chat'
import { Loaded } from '@/components/page/Loaded'
import { loadText } from '@/core/api/texts'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { FunctionName } from '@/core/roles/permissions'
import { Role } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { isUnanswered } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import { formInFront, sendStep } from '@/kit/sending/sent'
import { CompanyProductApi } from '../../api/CompanyProductApi'
import { CompanyCart } from '../../companycart/CompanyCart'
import { ownOrders } from '../../companycart/ownOrders'

/** By the line of business to which it belongs. */
const ACTIONS: Record<string, FunctionName | undefined> = {
  SS: FunctionName.ShipSupplyAddToCart,
  BU: FunctionName.BunkeringAddToCart,
  PA: FunctionName.PortAgencyAddToCart,
  CW: FunctionName.CrewingTrainingCoursesAddToCart,
  MS: FunctionName.MarineService,
}

export const getFunctionName = (categoryCode = 'SSSSO') => ACTIONS[categoryCode.slice(0, 2)]

/** What a company sells by itself, and how to get it. */
export class CompanyProductStore {
  readonly product = new Loaded(
    CompanyProductApi.getDetail,
    ({ descLink }) => void (descLink && this.description.load(descLink)),
  )
  readonly description = new Loaded(loadText)
  readonly recommended = new Loaded(CompanyProductApi.getRecommendations)

  constructor(private readonly id: string) {
    makeAutoObservable<this, 'id'>(this, { id: false }, { autoBind: true })
  }

  /** How many of it are in the cart. Before that has come, the server knows. */
  get inCart() {
    return CompanyCart.piecesOf(this.id) ?? this.product.data?.addToCart?.addNum
  }

  load() {
    void this.recommended.load(this.id)
    return this.product.load(this.id)
  }

  private async mayBuy() {
    const action = getFunctionName(this.product.data?.categoryCode)
    return (await signedIn()) && (!action || companyMay(action))
  }

  /** Guests have a cart too. Answers whether it is in there. `said`: the text for whoever has asked for it. */
  async addToCart(said?: string) {
    const product = this.product.data
    if (!product || (currentUser.isLogin && !(await this.mayBuy()))) return false
    return CompanyCart.add(product, said)
  }

  /** Its seller then says what it comes to. */
  async startOrder() {
    const product = this.product.data
    const page = formInFront()
    if (!product || !(await this.mayBuy())) return
    const thing = `order ${this.id}`
    // One that waits in the cart is ordered as it is. An order whose answer was lost may have taken it from there.
    const wasLost = isUnanswered(thing)
    if (!wasLost && !(await CompanyCart.has(this.id)) && !(await CompanyCart.add(product, ''))) return
    // An order empties the cart of it. By a later press, its user may have done that.
    const find = wasLost
      ? undefined
      : async () => !(await CompanyCart.has(this.id)) && CompanyCart.page.status !== 'failed'
    const order = { productIds: [this.id], paymentMethod: 'CASH' }
    const look = ownOrders(Boolean(product.categoryCode?.startsWith(Role.Crewing)))
    const answer = await sendStep(() => CompanyProductApi.newPayment(order), {
      thing,
      look,
      find,
      form: page,
    })
    if (!answer) return
    if (page.isInFront())
      NavigationService.navigate('ShoppingCartSuccess', { role: answer.data?.[0]?.category })
    else Toast.success(translate('SS_order_Order_Successfully_Placed'))
  }

  async chat() {
    if (await signedIn()) await ConversationStore.crewingCourses(this.product.data?.companyId)
  }
}
