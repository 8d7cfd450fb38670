import { comparer } from 'mobx'
import type { TermsStore } from '@/account'
import { newDate } from '@/common/dates'
import { type Said, valuesOf } from '@/common/said'
import type { Check } from '@/components/forms/Check'
import type { Loaded } from '@/components/page/Loaded'
import { SuccessToast } from '@/core/feedback/SuccessToast'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { whichFiles } from '@/kit/files/files'
import { hasAgreed } from '@/kit/form/hasAgreed'
import { asRead } from '@/kit/sending/asRead'
import { sendForm, sendWritten } from '@/kit/sending/sent'
import type { PostingForm } from '../records'
import { SNPApi } from '../SNPApi'
import { formOf } from './postingStep'
import type { PostingRecord } from './records'
import { countSent, sentPage } from './sentPage'

/**
 * One of the two forms in which a seller writes of vessels. With an `id` it changes a posting, as long as the platform has
 * not checked it.
 */
export interface PostingStore extends Lasting {
  readonly route: 'VesselSaleForm' | 'NewBuilding'
  readonly id?: string
  readonly record: Loaded<[id: string], PostingRecord>
  readonly check: Check
  /** What is sent. */
  readonly body: PostingForm
  /** The same, as its record filled the form last. */
  came?: PostingForm
  fill(record: PostingRecord): void
}

/** The platform has checked it: buyers read it, and it does not change any more. */
export const isClosed = ({ record }: PostingStore) => Boolean(record.data?.publish)

function replaceBy({ id, route }: PostingStore, routeName: 'EditVesselSaleForm' | PostingStore['route']) {
  if (id) NavigationService.navigateSingle({ routeName, replacedRouteName: route, params: { id } })
}

/** The page of the posting takes the place of its form. */
export const openPosting = (form: PostingStore) => replaceBy(form, 'EditVesselSaleForm')

/** The record comes again when it was changed from another phone: what was typed here stays, and all else follows. */
export function follow(form: PostingStore, record: PostingRecord) {
  const { came, route } = form
  const right = formOf(record)
  // Whoever has led here did not know what she is. This form would send her without what only the other one has.
  if (right !== route) {
    if (NavigationService.isInRouteStackTop(route)) replaceBy(form, right)
    return
  }
  const typed = Object.entries(form.body).filter(
    // Photos look after themselves: some may still be on their way.
    ([name, value]) =>
      came && name !== 'vesselImages' && !comparer.structural(value, Reflect.get(came, name)),
  )
  form.fill(record)
  form.came = form.body
  form.fill({ ...record, ...Object.fromEntries(typed) })
}

/** `takeOwn` takes back what was written into the posting as it was `before`. All else is as it is now. */
export function followAgain(form: PostingStore, before: PostingRecord | undefined, takeOwn: () => void) {
  const { data: now } = form.record
  if (before) follow(form, before)
  takeOwn()
  if (now) follow(form, now)
}

/** What the forms send, and whether it may still change. */
const posted = (posting: PostingRecord): Said => [
  valuesOf(posting, ['publish', 'withdrawn', 'sellStatus', 'newBuildingFlag', 'imo', 'builtCountry']),
  valuesOf(posting, ['minPrice', 'maxPrice', 'exepectedCurrency', 'negotiationFlag']),
  // Servers may answer the moments that we send in words.
  [posting.deliveryStartTime, posting.deliveryEndTime].map((time) => time && newDate(time, true).getTime()),
  valuesOf(posting, ['deliveryArea', 'remarks']),
  valuesOf(posting, ['cpName', 'cpCompanyName', 'cpEmail', 'cpPhoneCode', 'cpMobileNumber']),
  valuesOf(posting, ['name', 'engineModel', 'vesselType', 'dwt', 'newBuildingNum']),
  valuesOf(posting, ['extraCapacity', 'extraCapacityUnit']),
  [whichFiles(posting.vesselImages), valuesOf(posting.vesselImages, ['labelKey'])],
]

/** The posting that a form changes. A new one has none. */
export const readOf = (form: Pick<PostingStore, 'record' | 'body'>) =>
  asRead(form.record, posted, { sent: (read) => posted({ ...read, ...form.body, id: read.id }) })

export async function sendPosting(form: PostingStore, terms?: TermsStore): Promise<void> {
  const post = () => SNPApi.addVessel(form.body)
  // Where the form has its own tick, it cannot be sent without.
  if (!form.check.passes() || (terms && !hasAgreed(terms))) return
  if (!form.id) {
    if (await sendForm(post, sentPage, { adds: true, look: ['SellShips'] })) countSent()
    return
  }
  const page = NavigationService.getCurrentRoute()?.key
  if (!(await sendWritten(post, { answers: readOf(form) }))) return
  // Whoever has left meanwhile stays there.
  if (NavigationService.getCurrentRoute()?.key !== page)
    return Toast.success(translate('SP_Modified_successfully'))
  await new Promise<void>((resolve) => SuccessToast.showLoading(SuccessToast.SHORT, true, resolve))
  if (NavigationService.getCurrentRoute()?.key === page) openPosting(form)
}
