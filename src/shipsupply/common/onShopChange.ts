import { comparer, reaction } from 'mobx'
import { getCurrency } from '@/core/currency/currency'
import { getLanguage } from '@/core/language/language'
import { deliveryPort } from '@/core/shop/deliveryPort'
import type { Cause } from '@/kit/page/useRefresh'

/** Another port has other products, and they are named and priced in the language and the currency of the user. */
export const onShopChange: Cause = (run) =>
  reaction(
    () => [deliveryPort.port.portId, getLanguage(), getCurrency()],
    () => run(),
    { equals: comparer.structural },
  )
