import { makeAutoObservable } from 'mobx'
import { lacksCompany, signedIn } from '@/account'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { formInFront, sendForm } from '@/kit/sending/sent'
import { MarineServiceApi } from '../../MarineServiceApi'
import { isNewOrder, isReadOnly } from '../kinds'
import type { ServiceOrder } from '../records'
import { MarineServiceStatus } from '../statuses'
import { readFirst } from './calls'
import type { FirstReview } from './records'

type Said = Omit<FirstReview, 'orderId'>

/** Its page takes a review, unless the server wants the one that current orders have. */
export const takesRemark = ({ type, status, allowableReview }: ServiceOrder) =>
  !isNewOrder(type) && !isReadOnly(type) && !allowableReview && status === MarineServiceStatus.Closed

const isWhole = ({ serviceRating, priceRating, review }: Said) =>
  Boolean(serviceRating && priceRating && review.trim())

/** What the buyer says of an order on its page. */
export class FirstRemark implements Said {
  serviceRating = 0
  priceRating = 0
  review = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  change(said: Partial<Said>) {
    Object.assign(this, said)
  }

  get isWhole() {
    return isWhole(this)
  }

  of(orderId: string): FirstReview {
    const { serviceRating, priceRating, review } = this
    return { orderId, serviceRating, priceRating, review }
  }
}

/** Only whoever belongs to a company reviews another one. */
export async function submitRemark(review: FirstReview, navigation: Pick<ScreenNavigation, 'navigate'>) {
  if (!(await signedIn())) return
  const form = formInFront()
  if (await lacksCompany()) return navigation.navigate('SelectBusinessType', { param: 'fromBusiness' })
  if (!isWhole(review)) return
  await sendForm(
    () => MarineServiceApi.submitRemark(review),
    () => ({
      title: translate('lang_sent_successfully'),
      subtitle: translate('MS_your_review_successfully'),
      showHint: true,
      hintText: translate('MS_thanks_for_your_comments'),
      buttonText: translate('MS_back_to_home'),
      onButtonPress: (page) => page.popTo('MarineServiceNavigator', { selectedTab: 'homeTabMarineService' }),
    }),
    {
      form,
      adds: true,
      find: async () => (await readFirst(review.orderId)).data?.status === MarineServiceStatus.Reviewed,
    },
  )
}
