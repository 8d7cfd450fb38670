import { observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactElement, useState } from 'react'
import { Text } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { CheckBox } from '@/components/inputs/CheckBox'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Section } from '../page/Section'
import { InfoRows } from '../record/InfoRows'
import { AmountTable } from './AmountTable'
import { CartLineRow } from './CartLineRow'
import { money, sum } from './money'
import { OfferChoice } from './OfferChoice'
import { OfferComparison } from './OfferComparison'
import { PriceRows } from './PriceRows'
import { QuantityStepper } from './QuantityStepper'

const nothing = () => {}

const Costs = observer(function Costs() {
  const [lines] = useState(() =>
    observable([
      { title: 'Port dues', estimate: 1200, actual: '1180.5' },
      { title: 'Pilotage, in and out of the western anchorage', estimate: 1_264_000.55, actual: '' },
    ]),
  )
  return (
    <Section padded title={translate('lang_details')}>
      <AmountTable
        lines={lines}
        columns={[
          { title: translate('PA_Port_expenses'), text: ({ title }) => title },
          { title: translate('PA_Act_SGD_FDA'), text: ({ estimate }) => formatCurrency(estimate) },
          {
            title: translate('PA_Act_USD_FDA'),
            text: ({ actual }) => actual,
            onType: (line, text) => {
              line.actual = text
            },
          },
        ]}
      >
        <InfoRows
          rows={[
            { leftText: translate('Total_Amount'), rightText: money(sum(lines.map(({ actual }) => actual))) },
          ]}
        />
      </AmountTable>
    </Section>
  )
})

const Count = ({ start }: { start: number }) => {
  const [count, setCount] = useState(start)
  return <QuantityStepper value={count} onValueChange={(text, error) => !error && setCount(Number(text))} />
}

const offers = [
  { name: 'Tide and Anvil Marine Supplies', vlsfo: 548, mgo: 702.5, total: 384_280 },
  { name: 'Cormorant Point Bunkers', vlsfo: 551, mgo: 699, total: 386_110 },
  { name: 'Lion City', vlsfo: 549.25, total: 357_012.5 },
]

export const samples: Record<string, () => ReactElement> = {
  OfferComparison: () => (
    <Section padded title={translate('lang_Compare_Offers')}>
      <OfferComparison
        offers={offers}
        keyOf={({ name }) => name}
        nameOf={({ name }) => name}
        lines={[
          { title: 'VLSFO', note: '400-650 MT', amount: ({ vlsfo }) => vlsfo },
          { title: 'LSMGO', note: '20-40 MT', amount: ({ mgo }) => mgo },
          { title: translate('BU_Est_Grand_Total'), amount: ({ total }) => total, isTotal: true },
          { title: translate('BU_validity'), text: () => '2 days' },
        ]}
        onOpen={nothing}
      />
    </Section>
  ),
  'OfferChoice, PriceRows': () => (
    <>
      <OfferChoice
        title={translate('lang_Quotation')}
        offers={offers.map(({ name, total }) => ({ id: name, name, amount: total }))}
        shown="Lion City"
        onChoice={nothing}
      />
      <Section padded title={translate('lang_details')}>
        <PriceRows
          lines={[
            { title: translate('lang_Sub_Total'), amount: 1250 },
            { title: translate('SS_discount'), amount: 62.5, look: 'off' },
            { title: translate('lang_Total_Amount'), amount: 1187.5, look: 'total' },
          ]}
        />
      </Section>
    </>
  ),
  AmountTable: Costs,
  'CartLineRow, QuantityStepper': () => (
    <Section>
      <CartLineRow
        name="Mooring rope, 8 strands, polypropylene, 64 mm, 220 m, with certificate"
        picture={`${SOURCE_URL}/pictures/scene/144/96/5.svg`}
        price={money(1250)}
        quantity={<Count start={2} />}
        tick={<CheckBox checked accessibilityLabel="Mooring rope" />}
        onPress={nothing}
        onDelete={nothing}
      />
      <CartLineRow name="Hull cleaning" price={money('1234567.5', 'SGD')} quantity={<Count start={1} />}>
        <Text style={textSmallGrey}>Divers, without propeller</Text>
      </CartLineRow>
      <CartLineRow name="Life jacket" price={money(80)} quantity={12} />
    </Section>
  ),
}
