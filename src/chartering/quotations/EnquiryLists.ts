/*
 * Loads the enquiries an owner can answer, page by page for each kind, and narrows them by a
 * keyword. StatusLists calls load with the kind and the number of rows already there, and search
 * restarts the lists so that they load with the new keyword.
 */
import { makeAutoObservable } from 'mobx'
import { isDone } from '@/core/request/ErrorCode'
import { StatusLists } from '@/kit/lists/StatusLists'
import { CargoApi } from '../api/CargoApi'
import { pageAt, pageOf } from '../api/calls'
import type { CargoEnquiry } from '../records'

export const ALL = 'ALL'
/** Those for which the company was asked, and those that fit its vessels. */
export const EnquiryFilterOptions = [
  { name: 'Invited', value: 'INVITED' },
  { name: 'Matched', value: 'MATCHED' },
] as const
/**
 * The order counts: ALL is 0, INVITED 1 and MATCHED 2, and load finds a kind's page by that index.
 */
export const ENQUIRY_TYPES = [ALL, ...EnquiryFilterOptions.map(({ value }) => value)] as const
type EnquiryType = (typeof ENQUIRY_TYPES)[number]

/** Enquiries that an owner can answer with an offer. */
export class EnquiryLists {
  keyword = ''
  readonly lists = new StatusLists<CargoEnquiry, EnquiryType>(
    ENQUIRY_TYPES,
    (enquiryType, { loaded }) => this.load(enquiryType, loaded),
    { idOf: ({ enquiryId }) => enquiryId },
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  search(keyword: string) {
    this.keyword = keyword.trim()
    this.lists.restart()
  }

  private async load(enquiryType: EnquiryType, loaded: number) {
    const held = this.lists.pages[ENQUIRY_TYPES.indexOf(enquiryType)]?.list.length
    // The flag 'FT' goes along just when nothing is loaded yet.
    const answer = await CargoApi.getEnquiryList({
      enquiryType,
      keyword: this.keyword || undefined,
      flag: loaded === 0 ? 'FT' : undefined,
      page: pageAt(loaded, held),
    })
    // Undefined marks a failure, which an empty page would hide.
    return isDone(answer) ? pageOf(answer.data?.content ?? [], loaded) : undefined
  }
}
