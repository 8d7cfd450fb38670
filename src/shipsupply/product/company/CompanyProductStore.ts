import { makeAutoObservable } from 'mobx'
import { signedIn } from '@/account'
import { ConversationStore } from '@/chat'
import { functionAccess } from '@/common/access'
import { Loaded } from '@/components/page/Loaded'
import { cartApi } from '@/core/api/cart'
import { NavigationService } from '@/core/navigation/NavigationService'
import { FunctionName } from '@/core/roles/permissions'
import { currentUser } from '@/core/user/currentUser'
import { sendStep } from '@/rfq'
import { CompanyProductApi } from '../../api/CompanyProductApi'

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
  readonly product = new Loaded(CompanyProductApi.getDetail)
  readonly recommended = new Loaded(CompanyProductApi.getRecommendations)
  /** It waits in the cart for an order that did not come about: the next press adds no second one. */
  private isInCart = false

  constructor(private readonly id: string) {
    makeAutoObservable<this, 'id'>(this, { id: false }, { autoBind: true })
  }

  load() {
    void this.recommended.load(this.id)
    return this.product.load(this.id)
  }

  private async mayBuy() {
    const action = getFunctionName(this.product.data?.categoryCode)
    return (await signedIn()) && (!action || functionAccess(action, true))
  }

  private add() {
    const { userId } = currentUser.userInformation
    return sendStep(() => cartApi.addToCart({ productId: this.id, qty: 1, userId }, true), {
      thing: `add ${this.id}`,
    })
  }

  /** Its seller then says what it comes to. */
  async startOrder() {
    if (!(await this.mayBuy())) return
    if (!this.isInCart) this.isInCart = Boolean(await this.add())
    if (!this.isInCart) return
    const answer = await sendStep(() => CompanyProductApi.newPayment([this.id]), { thing: `order ${this.id}` })
    if (!answer) return
    this.isInCart = false
    NavigationService.navigate('ShoppingCartSuccess')
  }

  async chat() {
    if (await signedIn()) await ConversationStore.crewingCourses(this.product.data?.companyId)
  }
}
