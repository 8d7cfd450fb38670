import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import type { ServiceDetails, ServicePort, ServicesParams } from '../records'
import type { MarineServiceProductSpecStore } from './MarineServiceProductSpecStore'
import { ProductSpecPopView } from './ProductSpecPopView'

interface Choosing {
  port: ServicePort
  /** What the button is called that ends it. */
  action?: string
  /** The service has a price, and the user asks for another one. */
  havePriceRfq?: boolean
}

/** Asks how a service is wanted. Answers nothing when it is closed without a choice. */
export function chooseSpecs(
  service: ServiceDetails,
  store: MarineServiceProductSpecStore,
  { port, action, havePriceRfq = false }: Choosing,
) {
  const isRfq = store.isRfq || havePriceRfq
  return new Promise<ServicesParams | undefined>((resolve) => {
    let answer: ServicesParams | undefined
    openSheet(
      (close) => (
        <ProductSpecPopView
          service={service}
          port={port}
          store={store}
          isRfq={isRfq}
          action={action ?? translate(isRfq ? 'lang_Submit_RFQ' : 'lang_Confirm')}
          onConfirm={() => {
            answer = store.servicesParams(havePriceRfq)
            close()
          }}
        />
      ),
      { title: translate('MS_specification'), onClose: () => resolve(answer) },
    )
  })
}
