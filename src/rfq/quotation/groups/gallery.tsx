/*
 * Holds examples of two row components, filled with fixed texts and figures and each set in a
 * padded Section.
 */
import { Section } from '@/kit/page/Section'
import { MonthlyFeeRows } from './MonthlyFeeRows'
import { PremiumRows } from './PremiumRows'

export const samples = {
  MonthlyFeeRows: () => (
    <Section padded>
      <MonthlyFeeRows
        items={[
          { title: 'Manning Fee', content: 'USD 250.00' },
          { title: 'Union Fee', content: 'USD 40.00' },
        ]}
      />
    </Section>
  ),
  // The total is a plain number that has to fit the texts above it: 42,000 + 3,500 = 45,500.
  PremiumRows: () => (
    <Section padded title="Premium">
      <PremiumRows
        items={[
          { title: 'Hull & Machinery', content: 'USD 42,000.00' },
          { title: 'War', content: 'USD 3,500.00' },
        ]}
        total={45_500}
      />
    </Section>
  ),
}
