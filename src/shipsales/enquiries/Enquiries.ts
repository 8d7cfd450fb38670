import { makeAutoObservable } from 'mobx'
import { isDone } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import { SNPApi } from '../SNPApi'
import type { EnquiryRow, EnquiryStatus } from './records'

const PAGE = 10

/** As servers number the states, in the order of the tabs. */
const STATES = { new: 0, processing: 1, negotiation: 2, completed: 3 } satisfies Record<string, EnquiryStatus>

type State = keyof typeof STATES
const TABS: State[] = ['new', 'processing', 'negotiation', 'completed']

/** What the user has asked for, as a buyer of vessels. */
export class Enquiries {
  readonly lists = new StatusLists<EnquiryRow, State>(TABS, (state, { page }) => this.load(state, page), {
    idOf: ({ id }) => id,
  })

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  private async load(state: State, current: number) {
    const answer = await SNPApi.getMyEnquiryList(STATES[state], { current, size: PAGE })
    if (!isDone(answer)) return undefined
    return { rows: answer.data?.content ?? [] }
  }
}
