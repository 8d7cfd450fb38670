import { makeAutoObservable, observable, runInAction, when } from 'mobx'
import { once } from '@/common/once'
import type { Pages } from '@/components/lists/Pages'
import { money, sum } from '@/kit/prices/money'

/** Whichever page and bills it is for: while the answer to one is missing, no other is sent. */
export const REPAYMENT = 'repayment'

/** Tells one repayment from another: sums may be equal. */
export const repaymentText = (names: readonly string[], amount: number) =>
  [...names, money(amount)].join(' · ')

/** The bills of a list that the user has ticked. Bills that are loaded anew are not. */
export class BillChoice<Bill> {
  private ticked = observable.set<Bill>([], { deep: false })

  constructor(
    private pages: Pages<Bill>,
    private amountOf: (bill: Bill) => number,
  ) {
    makeAutoObservable<this, 'ticked'>(this, { ticked: false }, { autoBind: true })
  }

  get bills() {
    return this.pages.list.filter((bill) => this.ticked.has(bill))
  }

  get total() {
    return sum(this.bills.map(this.amountOf))
  }

  get isAll() {
    const { list, status } = this.pages
    return status === 'end' && list.length > 0 && this.bills.length === list.length
  }

  has(bill: Bill) {
    return this.ticked.has(bill)
  }

  toggle(bill: Bill) {
    if (!this.ticked.delete(bill)) this.ticked.add(bill)
  }

  /** Also those on pages that have not come yet. */
  toggleAll = once(async () => {
    const { pages, isAll, ticked } = this
    const { question } = pages
    if (isAll) return runInAction(() => ticked.clear())
    // The list may renew itself meanwhile.
    while (pages.status !== 'end') {
      await pages.more()
      await when(() => !['more', 'refreshing'].includes(pages.status))
      if (pages.status === 'failed' || pages.question !== question) return
    }
    runInAction(() => ticked.replace(pages.list))
  })
}
