import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import type { PriceRow, Product } from '../records'
import { ProductSpecPopView } from './ProductSpecPopView'
import { type Chosen, ShipSupplyProductSpecStore } from './ShipSupplyProductSpecStore'

interface Choosing extends Chosen {
  /** What the button is called that ends it, */
  action?: string
  /** and where the price has to be asked for. */
  askAction?: string
}

/** Asks how a product is to be had, beginning with what is chosen. Answers nothing when it is closed without a choice. */
export function chooseSpec(
  product: Product,
  { action = translate('lang_Confirm'), askAction = action, ...chosen }: Choosing,
) {
  return new Promise<{ row: PriceRow; qty: number } | undefined>((resolve) => {
    const store = new ShipSupplyProductSpecStore(() => product, chosen)
    let answer: { row: PriceRow; qty: number } | undefined
    openSheet(
      (close) => (
        <ProductSpecPopView
          product={product}
          store={store}
          action={action}
          askAction={askAction}
          onConfirm={(row) => {
            answer = { row, qty: store.qty }
            close()
          }}
        />
      ),
      {
        title: translate('SS_product_detail_specification'),
        onClose: () => resolve(answer),
      },
    )
  })
}
