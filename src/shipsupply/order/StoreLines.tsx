import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Text } from 'react-native'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { Section } from '@/kit/page/Section'
import { CartLineRow } from '@/kit/prices/CartLineRow'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { FoldLink } from '@/kit/record/FoldLink'
import { useFold } from '@/kit/record/useFold'
import type { OrderedGroup, OrderedLine } from '../cart/orderedLines'
import { StoreHead } from '../cart/StoreHead'
import { MOST } from '../common/mostPieces'
import { priceText } from '../common/prices'

interface OrderedLinesProps {
  group: OrderedGroup
  /** Above the first store. */
  title?: string
  /** Numbers its lines, from this on. */
  first?: number
  onQty(line: OrderedLine, qty: number): void
  /** What was typed is no quantity. */
  onWrongQty?(line: OrderedLine): void
  /** What they come to. */
  children?: ReactNode
}

/** What is ordered of one store, or asked for there. */
export const StoreLines = observer(function StoreLines({
  group,
  title,
  first,
  onQty,
  onWrongQty,
  children,
}: OrderedLinesProps) {
  const { shown, ...fold } = useFold(group.data, 2)
  return (
    <Section title={title}>
      <StoreHead group={group} />
      {shown.map((line, index) => (
        <CartLineRow
          key={line.priceId}
          name={first ? `${first + index}. ${line.name}` : line.name}
          picture={line.defaultImage}
          price={priceText({ ...line, maxPrice: line.priceMax })}
          quantity={
            <QuantityStepper
              value={line.qty}
              max={MOST}
              isFastChangeText
              onValueChange={(text, error) => (error ? onWrongQty?.(line) : onQty(line, Number(text)))}
            />
          }
        >
          <Text numberOfLines={1} style={textSmallGrey}>
            {line.specs.map(({ itemName }) => itemName).join(' · ')}
          </Text>
        </CartLineRow>
      ))}
      <FoldLink {...fold} />
      {children}
    </Section>
  )
})
