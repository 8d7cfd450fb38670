/*
 * Shows the payments received within a range of dates, with their sums above the list. `readAll`
 * fetches page after page until there is nothing new and hands the rows over as a single page,
 * since a sum over some of them would be wrong. `DatedRows` keeps the dates and the rows, and
 * `totals` adds up what it holds at each render.
 */
import { comparer } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_DATE, format } from '@/common/dates'
import { formatCurrency } from '@/common/numbers'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money, sum } from '@/kit/prices/money'
import { AccountView } from '../accounts/AccountView'
import { FinanceApi, type Settlement } from '../FinanceApi'
import type { LedraPage, PageQuery } from '../LedraApi'
import { DatedRows, FIRST_DAY } from '../transactions/DatedRows'
import { DateRangeRow } from '../widgets/DateRangeRow'

/** As they are added up, all pages come before any shows. Payments have no ids, so that equal ones all count. */
async function readAll(query: PageQuery): Promise<Result<LedraPage<Settlement>>> {
  // Only the dates are taken from the query. The page number is counted here, as one call reads
  // them all.
  const { startDate, endDate } = query
  // Made once, before the loop, so that the reads of all pages go through the same function.
  const carryOn = carryingOn()
  const list: Settlement[] = []
  // The page before, for comparison. It starts without rows, so an empty first page ends the loop
  // with a total of 0.
  let before: Settlement[] = []
  for (let pageNum = 1; ; pageNum++) {
    const read = () => FinanceApi.getSettlementList({ startDate, endDate, pageNum })
    // `data` is split off, so a failed answer can be returned below as it is, without rows.
    const { data, ...answer } = await carryOn(read)
    // One failed page fails the whole read. The rows collected so far are dropped, as their sum
    // would pass for the full one.
    if (!isDone(answer)) return answer
    const { plist = [] } = data ?? {}
    // Some servers answer every page with the same rows.
    if (plist.length === 0 || comparer.structural(plist, before))
      return { ...answer, data: { list, total: list.length } }
    // Rows are added only after the comparison, so a repeated page is not counted twice. Pages [a,
    // b], [c], [] give three rows after three reads; [a, b], [a, b] gives two rows after two.
    list.push(...plist)
    before = plist
  }
}

/**
 * A function, so that `useState` can call it for the first render and each screen gets its own
 * store.
 */
const newSettlements = () =>
  new DatedRows(undefined, readAll, ({ orderNo, date }: Settlement) => `${orderNo} ${date}`)

/**
 * Gives one entry per currency and a last one with the number of payments. For USD 10, EUR 7 and
 * USD 5 that is USD 15, EUR 7 and '3'.
 */
function totals(settlements: readonly Settlement[]) {
  // A `Set` keeps the order in which the currencies first appear, so the sums follow the rows.
  const currencies = [...new Set(settlements.map(({ currency = '' }) => currency))]
  // A missing currency has to be replaced here just as above, or its payments would match no group
  // and be left out of the sums.
  const own = (currency: string) =>
    settlements.filter((settlement) => (settlement.currency ?? '') === currency)
  return [
    ...currencies.map((currency) => ({
      titleKey: 'lang_Total_Amount',
      currency,
      Balances: formatCurrency(sum(own(currency).map(({ amount }) => amount))),
    })),
    {
      titleKey: 'ME_mybusiness_account_AccountConfig_MySettlement_title',
      currency: '',
      Balances: String(settlements.length),
    },
  ]
}

/**
 * The amount carries the currency of its own payment, as a list can mix several. Without a date
 * that place stays blank.
 */
const SettlementCard = ({ settlement }: { settlement: Settlement }) => (
  <RecordCard
    title={settlement.orderNo}
    end={<Text style={styles.strong}>{money(settlement.amount, settlement.currency)}</Text>}
  >
    <View style={styles.line}>
      <Text style={[textNormalBlack, styles.payer]}>{settlement.payer}</Text>
      <Text style={textSmallGrey}>{settlement.date && format(settlement.date, DISPLAY_DATE)}</Text>
    </View>
  </RecordCard>
)

/** What the company has been paid for its sales. */
export default observer(function SettlementListScreen({ navigation }: ScreenProps) {
  const [store] = useState(newSettlements)
  useRefresh(store.pages.refresh, onOpen, onReturn(navigation))
  // The sums are shown only when there are rows, so no zero total stands above a list that is
  // empty or still loading.
  const { rows } = store.pages
  return (
    <>
      <HeaderBar
        title={translate('ME_mybusiness_account_AccountConfig_MySettlement_title')}
        navigation={navigation}
      />
      <PageContainer>
        <View style={styles.dates}>
          <DateRangeRow
            isLine
            minDateFrom={FIRST_DAY}
            dateFrom={store.startDate}
            onDateFromChange={store.setStartDate}
            dateTo={store.endDate}
            onDateToChange={store.setEndDate}
          />
        </View>
        <PagesList
          pages={store.pages}
          ListHeaderComponent={
            rows.length ? <AccountView type={2} data={totals(rows)} style={styles.overview} /> : undefined
          }
          renderItem={(settlement) => <SettlementCard settlement={settlement} />}
        />
      </PageContainer>
    </>
  )
})

/**
 * `payer` takes the free width and so pushes the date to the end of the line.
 */
const styles = StyleSheet.create({
  dates: { paddingHorizontal: AppDimens.margin, backgroundColor: AppColors.white },
  overview: { padding: AppDimens.space_small, paddingBottom: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  payer: { flex: 1 },
  strong: { ...textNormalBlack, fontWeight: AppDimens.weight_700 },
})
