import { observable } from 'mobx'

/** The open enquiries that guests may read. */
export const enquiryListGuestStore = observable({ enquiries: [] as object[] })
