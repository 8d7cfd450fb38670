import { type Page, readAs, send, silent, withIds } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { forCompanies } from '../common/forCompanies'
import { paths } from '../endpoints'
import type { PlacedOrder } from '../order/records'
import { readEnquiry } from '../requests/readEnquiry'
import type { EnquiryAnswer, EnquiryTab, RequestForm } from '../requests/records'
import { noteRows, withRow } from './listed'
import { withEnglishPort } from './withEnglishPort'

interface EnquiryQuery {
  keyword: string
  status: EnquiryTab
  page: { pageNo: number; pageSize: number }
}

/** Requests for the prices of supplies, of users and of guests, and the offers for them. */
export const RequestApi = {
  /** Answers the requests, where the server names them. */
  send: (request: RequestForm) =>
    forCompanies(
      withEnglishPort(request, (form) =>
        send<PlacedOrder[] | undefined>(
          currentUser.isLogin ? paths.loginStartOrder : paths.guestStartOrder,
          form,
        ),
      ),
    ),

  async matchEnquiryList(query: EnquiryQuery) {
    const asked = { ...query, deviceId: getUniqueID() }
    const answer = await afterClaim(
      () => send<Partial<Page<EnquiryAnswer>>>(paths.matchEnquiryList, asked, silent),
      'supplies',
    )
    noteRows(answer.data?.content ?? [])
    return readAs(Promise.resolve(answer), ({ content = [], ...page }) => ({
      ...page,
      content: content.map(readEnquiry),
    }))
  },
  matchEnquiryDetail(enquiryId: string) {
    const call = () => send<EnquiryAnswer>(paths.matchEnquiryDetail, { enquiryId }, silent)
    return readAs(afterClaim(call, 'supplies'), (enquiry) => withRow(readEnquiry(enquiry)))
  },
  rfqEnquiryDetail: (enquiryId: string) =>
    readAs(send<EnquiryAnswer>(withIds(paths.rfqEnquiryDetail, enquiryId)), readEnquiry),
  /** That of the signed-in user. */
  getCompanyId: () => send<string>(paths.getCompanyId, silent),

  /** Answers the id of the order that it becomes. */
  acceptQuotation: (enquiryId: string) =>
    send<string>(paths.acceptQuotation, { enquiryId, deviceId: getUniqueID() }),
  withdrawEnquiry: (enquiryId: string) => send(paths.withdrawEnquiry, { enquiryId }),
  /** Goes to the user's own address. */
  sendEmailRFQ: (enquiryId: string) => send(paths.matchQuotationSend, { enquiryId }),
}
