/*
 * Lays out what a port call costs: a table for each purpose that has lines, then rows for
 * suppliers, exchange rate and totals. The columns are chosen once and shared by the purposes,
 * while each table takes its own lines from the account. The grand totals are added up from the
 * lines of linesOf and not from the subtotals. isFinal turns the page from an estimate to a
 * comparison: actual dollars and variance replace the local column, and the final total and
 * variance replace the pre-funding.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type AmountColumn, AmountTable, AmountTotals } from '@/kit/prices/AmountTable'
import { inCents, money, sum } from '@/kit/prices/money'
import { FoldLink } from '@/kit/record/FoldLink'
import { InfoRows } from '@/kit/record/InfoRows'
import { useFold } from '@/kit/record/useFold'
import { estimatedRate, linesOf, prefundOf, prefundPercent, sumOf } from '../costs'
import { purposes } from '../purposes'
import type { AccountDetails, Bunker, ExpenseLine } from '../records'
import { jobOf, noteOf, tonnes } from './lines'

/** How many lines of a purpose are in sight before it is opened. */
const FOLDED = 5

interface CostTablesProps {
  details: AccountDetails
  /** What the owner takes: the costs of a bunker say how much of it. */
  bunkers?: readonly Bunker[]
  /** What it has cost stands beside what was estimated. */
  isFinal?: boolean
}

/** Rounded as what is paid: other clients send more decimals. */
const written = (amount?: number) => formatCurrency(inCents(amount))

/**
 * What was spent less what was estimated, so a positive result means that it cost more: 138.89
 * against an estimate of 140.85 gives -1.96. A single line is passed as a list of one.
 */
const varianceOf = (lines: readonly ExpenseLine[]) => sum([sumOf(lines, 'actUsd'), -sumOf(lines, 'pdaUsd')])

const columnsOf = (
  currency: string,
  bunkers: readonly Bunker[],
  isFinal?: boolean,
): AmountColumn<ExpenseLine>[] => {
  // Bunkers are matched by name alone: expenseItem has to equal bunkerType exactly. A line without
  // a match gets undefined, which the filter in the note drops.
  const quantityOf = ({ expenseItem }: ExpenseLine) => {
    const bunker = bunkers.find(({ bunkerType }) => bunkerType === expenseItem)
    return bunker && tonnes(bunker.quantity)
  }
  const nameColumn: AmountColumn<ExpenseLine> = {
    title: '',
    text: ({ expenseItem }) => expenseItem,
    note: (line) => [quantityOf(line), noteOf(line), line.reason].filter(Boolean).join('\n'),
  }
  const inDollars = {
    title: translate('PA_Est_USD'),
    text: (line: ExpenseLine) => written(line.pdaUsd),
  }
  // A final account compares dollars with dollars, so it has no local column, whatever the
  // currency.
  if (isFinal)
    return [
      nameColumn,
      inDollars,
      { title: translate('PA_Act_USD_FDA'), text: ({ actUsd }) => written(actUsd) },
      { title: translate('PA_Variance'), text: (line) => written(varianceOf([line])) },
    ]
  const inLocal = { title: currency, text: (line: ExpenseLine) => written(line.pdaLocal) }
  // In an account kept in USD the local column would be a second one in dollars, so the name and
  // one amount remain.
  return [nameColumn, ...(currency === 'USD' ? [] : [inLocal]), inDollars]
}

interface PurposeCostsProps {
  title: string
  lines: readonly ExpenseLine[]
  columns: AmountColumn<ExpenseLine>[]
  startsOpen?: boolean
}

const PurposeCosts = observer(function PurposeCosts({
  title,
  lines,
  columns,
  startsOpen,
}: PurposeCostsProps) {
  // Only what is shown gets cut when the section is folded. The subtotal is taken from lines, so
  // it stays the same whether the section is open or not.
  const { shown, ...fold } = useFold(lines, FOLDED, startsOpen)
  /** The columns add up by themselves: each line of theirs is a sum of one. */
  const whole: ExpenseLine = {
    expenseItem: translate('lang_Sub_Total'),
    pdaLocal: sumOf(lines, 'pdaLocal'),
    pdaUsd: sumOf(lines, 'pdaUsd'),
    actUsd: sumOf(lines, 'actUsd'),
  }
  // Each column writes its own subtotal by running its text function on whole. A new column
  // therefore needs the fields it reads to be filled in there too; the variance, for one, reads
  // actUsd and pdaUsd.
  return (
    <Section title={title} padded>
      <AmountTable columns={columns} lines={shown}>
        <AmountTotals texts={columns.map(({ text }) => text(whole, 0))} />
      </AmountTable>
      <FoldLink {...fold} more="PA_click_here_to_check_details" less="PA_click_here_to_hide_details" />
    </Section>
  )
})

/** The costs of an account to read, purpose by purpose, and what they come to. */
export const CostTables = observer(function CostTables({ details, bunkers = [], isFinal }: CostTablesProps) {
  const { selectedCurrency: currency, exchangeRate, prefund } = details
  const lines = linesOf(details)
  const columns = columnsOf(currency, bunkers, isFinal)
  // An account without a bunkering job falls back to the empty object, which leaves both names
  // undefined and their rows unbuilt.
  const { bunkerSupplier, bunkerSurveyor } = details.bunkeringOperationsJobInfo ?? {}
  const rate = (value: number) => `1 USD = ${value} ${currency}`
  // Where it has changed since, all lines differ.
  const rateBefore = isFinal ? estimatedRate(lines, exchangeRate) : exchangeRate
  // The local amount stands on a line above the dollars, such as CNY 1,000.00 over USD 138.89. It
  // is left out for accounts in USD and where the caller passes undefined, as the estimate does on
  // a final page.
  const total = (label: string, inDollars: number, inLocal?: number) => ({
    leftText: translate(label),
    rightText: [currency !== 'USD' && inLocal !== undefined && money(inLocal, currency), money(inDollars)]
      .filter(Boolean)
      .join('\n'),
    rightTextStyle: styles.total,
  })
  // The rate needs a currency other than USD and a value above zero. Its second line appears only
  // in a final account whose lines were estimated at another rate, such as 7.1 where it is now
  // 7.2; for an estimate both values are the same by definition.
  return (
    <>
      {purposes.map(({ value, title }) => {
        const services = details[jobOf[value]]?.services
        // Covers a missing job as well as an empty list, so that no purpose stands there with a
        // heading and nothing under it.
        if (!services?.length) return null
        // The check begins after the first five lines, which are in sight anyway: a sixth line
        // estimated at 100 and billed at 120 opens the section, the same difference in the second
        // line does not.
        return (
          <PurposeCosts
            key={value}
            title={translate(title)}
            lines={services}
            columns={columns}
            // Nobody should miss what differs.
            startsOpen={isFinal && services.slice(FOLDED).some((line) => varianceOf([line]) !== 0)}
          />
        )
      })}
      <Section padded>
        <InfoRows
          rows={[
            bunkerSupplier && { leftText: translate('PA_bunker_supplier'), rightText: bunkerSupplier },
            bunkerSurveyor && { leftText: translate('PA_bunker_surveyor'), rightText: bunkerSurveyor },
            currency !== 'USD' &&
              exchangeRate > 0 && {
                leftText: translate('lang_Exchange_Rate'),
                rightText: [
                  rate(exchangeRate),
                  rateBefore !== exchangeRate && translate('PA_estimated_at').replace('{}', rate(rateBefore)),
                ]
                  .filter(Boolean)
                  .join('\n'),
              },
            // At the end, the dollars are what the owner has accepted.
            total(
              'BU_Est_Grand_Total',
              sumOf(lines, 'pdaUsd'),
              isFinal ? undefined : sumOf(lines, 'pdaLocal'),
            ),
            !isFinal && {
              leftText: `${translate('PA_Pre_funding')} (${prefundPercent(prefund)}%)`,
              rightText: money(prefundOf(sumOf(lines, 'pdaUsd'), prefund)),
            },
            isFinal && total('PA_Final_Grand_Total', sumOf(lines, 'actUsd'), sumOf(lines, 'actLocal')),
            isFinal && { leftText: translate('PA_Variance'), rightText: money(varianceOf(lines)) },
          ]}
        />
      </Section>
    </>
  )
})

const styles = StyleSheet.create({
  total: { fontWeight: AppDimens.weight_700, color: AppColors.red },
})
