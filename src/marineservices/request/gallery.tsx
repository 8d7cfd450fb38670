import { type ReactElement, useState } from 'react'
import { Section } from '@/kit/page/Section'
import { Promotionlist } from '../prices'
import { PromotionSelectRow } from './PromotionSelectRow'

function Promotion() {
  const [index, setIndex] = useState(1)
  const [isOpen, setIsOpen] = useState(true)
  const isNone = Promotionlist[index]?.percent === 0
  return (
    <Section>
      <PromotionSelectRow
        label="Promotion"
        name="2% off"
        promotion={isNone ? 'No promotion' : '- USD 20.00'}
        currency="USD"
        number={4}
        totalPrice={1000}
        initCouponIndex={index}
        visible={isOpen}
        onPress={() => setIsOpen(true)}
        onClose={() => setIsOpen(false)}
        setSelectedPromotion={setIndex}
      />
    </Section>
  )
}

export const samples: Record<string, () => ReactElement> = {
  'PromotionSelectRow, PromotionPickerModal': () => <Promotion />,
}
