import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { MyParseFloat } from '@/common/numbers'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { CartLineRow } from '@/kit/prices/CartLineRow'
import { money } from '@/kit/prices/money'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { FoldLink } from '@/kit/record/FoldLink'
import { useFold } from '@/kit/record/useFold'
import { MAX_NUMBER } from '../prices'
import type { ServiceLine } from '../records'

interface ServiceLineItemProps {
  /** In an order it has cost something of its own. */
  line: ServiceLine & { actualCost?: number }
  /** Of the order, whose services need not say it. */
  currency?: string
  /** Without a price it is still asked for. */
  isAsked?: boolean
  /** In a cart it can be changed; 0 takes the line out. Answer the call that this starts. */
  onQuantity?(quantity: number): unknown
  /** Some are ordered once: there is nothing to do but to take them out. */
  most?: number
  onPress?(): void
  onDelete?(): void
}

/** One service with what was chosen about it. */
export const ServiceLineItem = observer(function ServiceLineItem({
  line,
  currency = line.currency,
  isAsked = true,
  onQuantity,
  most = MAX_NUMBER,
  ...presses
}: ServiceLineItemProps) {
  const { serviceName, servicePicUrls, specArr = [], quantity = 1 } = line
  // A line has the price of all of them. Beside their number stands that of one.
  const price = (MyParseFloat(line.totalPrice) || MyParseFloat(line.actualCost)) / (quantity || 1)
  const choices = specArr.map((spec) =>
    Number(spec.quantity) > 1 ? `${spec.specName} × ${spec.quantity}` : spec.specName,
  )
  return (
    <CartLineRow
      name={serviceName}
      picture={servicePicUrls?.[0]}
      quantity={
        onQuantity ? (
          <QuantityStepper
            value={quantity}
            min={0}
            max={most}
            isFastChangeText
            onValueChange={(typed, error) => (error ? undefined : onQuantity(Number(typed)))}
          />
        ) : (
          quantity
        )
      }
      price={
        price
          ? money(price, currency)
          : isAsked && <Text style={textSmallGrey}>{translate('lang_Request_for_Quotation')}</Text>
      }
      {...presses}
    >
      {choices.length > 0 && <Text style={textSmallGrey}>{inARow(choices)}</Text>}
    </CartLineRow>
  )
})

/** What a request is for: the first two, until the user wants all. */
export const ServiceLines = observer(function ServiceLines({
  lines,
  ...shown
}: Pick<ServiceLineItemProps, 'currency' | 'isAsked'> & { lines: readonly ServiceLineItemProps['line'][] }) {
  const { shown: first, ...fold } = useFold(lines, 2)
  return (
    <>
      {first.map((line, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a service may be there twice
        <ServiceLineItem key={place} line={line} {...shown} />
      ))}
      <FoldLink {...fold} />
    </>
  )
})
