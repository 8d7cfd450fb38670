import { makeAutoObservable } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { isDone } from '@/core/request/ErrorCode'
import { quotationTags } from '@/core/settings/codes'
import type { RFQDetailsRecord } from '../details/DetailsStore'

/** What sellers have answered to one request. */
export class RFQQuotationsStore {
  /** All of them come at once. */
  readonly quotations = new Pages(() => this.requestRFQQuotations(), {
    idOf: ({ quotationId }) => quotationId,
    more: false,
  })

  constructor(readonly data: RFQDetailsRecord = {}) {
    makeAutoObservable(this, { data: false }, { autoBind: true })
  }

  /** Shows at once which one was accepted, wherever that was done. */
  award({ quotationId }: { quotationId: string }) {
    const { list, replaceAt } = this.quotations
    const index = list.findIndex((row) => row.quotationId === quotationId)
    const row = list[index]
    if (row) replaceAt(index, 1, { ...row, quotationTag: quotationTags.awarded })
  }

  private async requestRFQQuotations() {
    const answer = await REVIZERodirad.getRFQQuotations(this.data.rfqId ?? '')
    return isDone(answer) ? { rows: answer.data ?? [] } : undefined
  }
}
