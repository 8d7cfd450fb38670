import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { MarineServiceApi } from '../MarineServiceApi'
import type { ServiceSummary } from '../records'
import { askFor } from '../request/askFor'
import { chooseSpecs } from '../service/chooseSpecs'
import { MarineServiceProductSpecStore } from '../service/MarineServiceProductSpecStore'
import { mayOrder } from '../service/mayOrder'
import { nameOfPort, singapore } from '../service/servicePort'
import { ServiceCart } from './ServiceCart'

/** Asks how a standard service is wanted, and puts it into the cart. */
export async function addToCart({ id }: Pick<ServiceSummary, 'id'>) {
  const port = singapore()
  const screen = NavigationService.getCurrentRoute()?.key
  // Nothing else on the page says that the press was heard.
  const answer = await MarineServiceApi.getMaineServicesDetails(id, port.portId, { errors: false })
  // Whoever has left meanwhile is not asked on another page.
  if (NavigationService.getCurrentRoute()?.key !== screen) return
  if (!isDone(answer)) return Toast.fail(answer.errorMessage)
  const { data: service } = answer
  if (!service) return Toast.info(translate('MS_not_offered_at').replace('{0}', nameOfPort(port)))
  const store = new MarineServiceProductSpecStore(
    () => service,
    () => port,
  )
  const params = await chooseSpecs(service, store, { port, action: translate('lang_addToCart') })
  if (!params) return
  if (store.selectType !== 'DROP') await ServiceCart.add(params)
  // These are ordered one by one.
  else if (await mayOrder(params)) askFor(params)
}
