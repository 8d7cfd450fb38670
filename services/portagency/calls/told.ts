/*
 * Turns stored calls and accounts into the records and list rows that the application reads, for
 * the buyer or the agency. Both sides get the same underlying data, but with the other side as
 * chat partner and with usual texts in the language of the request header. Amounts are worked out
 * on each reading from the account's lines through `estimateOf` and `finalOf`. Nothing here
 * changes a call or an account, as translations and numbering go into copies.
 */
import type { Context } from 'hono'
import { BizType } from '@/chat/ChatConstants'
import { PurposeEnum } from '@/core/settings/codes'
import type {
  AccountDetails,
  AccountRecord,
  CallRow,
  ChatPartner,
  ExpenseLine,
  HusbandryField,
  OfferRecord,
} from '@/portagency/records'
import { deskIds, hasNewChat, partnerId } from '../../market/chats'
import { idAs, isNew, type Side, timeOf } from '../../market/deals'
import { buyerOf, sellerOf } from '../../market/parties'
import { quotationIdOf } from '../../market/quotationIds'
import { portIn } from '../../records/portsIn'
import { companyOf, type User } from '../../records/users'
import {
  type AgencyAccount,
  acceptedFor,
  accountsFor,
  type Call,
  callBehind,
  estimateOf,
  finalOf,
  hasOffer,
  isOutdated,
  statusOf,
} from './records'
import { withLines } from './sums'
import { readAs } from './usualCosts'

/**
 * Undefined without the header, in which case `readAs` falls back to English.
 */
const languageOf = (c: Context) => c.req.header('language')
const portName = (c: Context, { details }: Call) => portIn(languageOf(c), details.optPortName)

/** The application takes the side from which of the two partners a record names. */
function partnerFor(account: AgencyAccount | undefined, reader: Side): ChatPartner {
  // An empty object adds no keys when spread, so a call with no accepted agency goes out without
  // chat ids.
  if (!account) return {}
  const platFormServicerChatIds = deskIds(BizType.PORT_AGENCY)
  return reader === 'buyer'
    ? { platFormServicerChatIds, sellerChatId: partnerId(account, 'seller') }
    : {
        platFormServicerChatIds,
        buyerChatId: partnerId(account, 'buyer'),
        isVisiterBuyer: Boolean(account.buyer?.deviceId),
      }
}

/** A guest has no company, but says one. That stays so after the sign-in. */
function ownerOf(call: Call) {
  // Checks `wasGuest` and not whether a user exists now, so a call made as a guest keeps the
  // company name typed into it, or else the contact name.
  const user = call.buyer?.wasGuest ? undefined : buyerOf(call)
  const company = user && companyOf(user)
  const { contactCompanyName, contactName } = call.details
  return {
    companyId: company?.id,
    companyName: company?.name ?? contactCompanyName ?? contactName,
    companyLogoUrl: company?.logoUrl,
  }
}

/** What is asked for a service, and what was entered. */
export const fieldIn = (c: Context, field: HusbandryField): HusbandryField => ({
  ...field,
  fieldName: readAs(languageOf(c), field.fieldName),
  fieldValue: field.fieldValue
    ?.split(',')
    .map((choice) => readAs(languageOf(c), choice))
    .join(),
  fieldInputValue: field.fieldInputValue && readAs(languageOf(c), field.fieldInputValue),
})

/**
 * Copies services and fields instead of changing them, so the stored call keeps the wording it was
 * saved with.
 */
const servicesIn = (c: Context, { husbandryJobInfo: job }: Call['details']) =>
  job && {
    services: job.services.map((service) => ({
      ...service,
      fields: service.fields?.map((field) => fieldIn(c, field)),
    })),
  }

/** 5 while the owner waits for another final account. */
const operationOf = ({ details }: AgencyAccount) => (details.isToRevise ? 5 : undefined)

/** To both sides; each reads its own status. */
export function callRecord(c: Context, call: Call, reader: Side, account?: AgencyAccount) {
  // An agency's own account comes in as `account`. Otherwise the accepted one stands for the call,
  // and status, payment state and chat partner follow from it. With neither, the call's own status
  // is shown.
  const shown = account ?? acceptedFor(call)
  const { details } = call
  // The ETA also serves as the end of validity, since an open call expires then. The stay is kept
  // in hours and sent in days: 96 hours become 4.
  return {
    rfqId: call.id,
    rfqNo: call.no,
    status: statusOf(shown ?? call),
    ...ownerOf(call),
    paymentStatus: shown?.details.payment,
    operationStatus: shown && operationOf(shown),
    visitorRfqId: call.buyer?.deviceId && idAs('visitorRfqId', call),
    rfqValidityDttm: details.eta,
    portOfStayDays: details.portStayHours && details.portStayHours / 24,
    ...partnerFor(shown, reader),
    details: {
      ...details,
      optPortName: portName(c, call),
      husbandryJobInfo: servicesIn(c, details),
      purposes: details.purposes.map((purpose) => PurposeEnum[purpose]),
    },
  }
}

/**
 * Texts that are not among the usual ones, such as a line an agency typed itself, come through
 * unchanged. The check on the label keeps a missing one missing.
 */
const lineIn = (c: Context, line: ExpenseLine): ExpenseLine => ({
  ...line,
  expenseItem: readAs(languageOf(c), line.expenseItem),
  expenseItemLabel: line.expenseItemLabel && readAs(languageOf(c), line.expenseItemLabel),
  expenseItemFields: line.expenseItemFields?.map(({ fieldName, fieldValue, ...field }) => ({
    ...field,
    fieldName: readAs(languageOf(c), fieldName),
    fieldValue: readAs(languageOf(c), fieldValue),
  })),
})

/** Its usual lines in the language of the reader. */
export const costsIn = <Costs extends Partial<AccountDetails>>(c: Context, costs: Costs) =>
  withLines(costs, (line) => lineIn(c, line))

/** Lines that are saved once more are new ones, with numbers of their own. */
function numbered<Costs extends Partial<AccountDetails>>(costs: Costs, { history }: AgencyAccount) {
  // One counter runs through all the jobs, because `withLines` applies the same function to each
  // of them. With 3 entries in the history the ids are "3-1", "3-2" and so on, and they do not
  // start again at the next job. A longer history gives a new prefix.
  let count = 0
  return withLines(costs, (line) => ({ ...line, expenseId: `${history.length}-${++count}` }))
}

export function accountRecord(c: Context, account: AgencyAccount, reader: Side): AccountRecord {
  const company = sellerOf(account)
  // Keeps the payment fields out of the nested `details`. `paid` and `paymentMethod` return at the
  // top level of the record, while the payment state and the admin charges are left out of it.
  const {
    payment: _,
    paid,
    paymentMethod,
    pdaAdminCharge,
    fdaAdminCharge,
    isToRevise,
    ...details
  } = account.details
  // An account with no costs entered yet still goes out with a currency and a rate.
  const { selectedCurrency = 'USD', exchangeRate = 1 } = details
  return {
    id: quotationIdOf(account),
    supplyId: idAs('supplyId', account),
    rfqId: callBehind(account).id,
    status: statusOf(account),
    companyName: company?.name ?? '',
    companyLogoUrl: company?.logoUrl,
    reviewRating: company?.rating,
    quotation: estimateOf(account),
    isOutdated: isOutdated(account),
    finalActualAmount: 'VZ'.includes(account.status) ? finalOf(account) : undefined,
    actualPaidAmount: paid,
    paymentMethod,
    ...partnerFor(account, reader),
    details: numbered(costsIn(c, { ...details, selectedCurrency, exchangeRate }), account),
  }
}

/**
 * Takes the buyer's view throughout. An agency that was asked but has not answered is listed too,
 * without a `quotationId` and not marked as new.
 */
export const offerRecord = (c: Context, account: AgencyAccount, user?: User): OfferRecord => ({
  ...accountRecord(c, account, 'buyer'),
  rating: sellerOf(account)?.rating,
  quotationId: hasOffer(account) ? quotationIdOf(account) : undefined,
  isNewOffer: hasOffer(account) && account.unseen.buyer,
  hasNewChat: Number(hasNewChat(account, user)),
})

function amountsOf(account?: AgencyAccount) {
  // Without an offer no amount keys are added to the row, so an unanswered request does not look
  // like an offer of 0.
  if (!account || !hasOffer(account)) return {}
  // The final total is given only in "V" and "Z". Before that the lines hold estimates, and a sum
  // of actual costs would mislead.
  const { paid, pdaAdminCharge, fdaAdminCharge, ata, atd, payment } = account.details
  return {
    quotation: estimateOf(account),
    actualPaidAmount: paid,
    pdaAdminCharge,
    fdaAdminCharge,
    ata,
    atd,
    finalActualAmount: 'VZ'.includes(account.status) ? finalOf(account) : undefined,
    paymentStatus: payment,
    operationStatus: operationOf(account),
    acceptedDttm: timeOf(account, 'accept'),
  }
}

const shared = (c: Context, call: Call) => ({
  rfqId: call.id,
  rfqNo: call.no,
  portName: portName(c, call),
  vesselName: call.details.vesselName,
  eta: call.details.eta,
})

export function ownerRow(c: Context, call: Call, user?: User): CallRow {
  const account = acceptedFor(call)
  const offers = accountsFor(call).filter(hasOffer)
  const company = account && sellerOf(account)
  // `hasNewChat` in the row is a count over these accounts. After an acceptance only the accepted
  // agency's chat counts, so it is at most 1.
  const chats = account ? [account] : accountsFor(call)
  return {
    ...shared(c, call),
    ...(account && { quotationId: quotationIdOf(account), supplyId: idAs('supplyId', account) }),
    status: statusOf(call),
    companyId: company?.id,
    companyName: company?.name,
    companyLogoUrl: company?.logoUrl,
    ...amountsOf(account),
    // Once one is accepted, nobody reads the others any more.
    statusAck: account ? call.unseen.buyer || account.unseen.buyer : isNew(call, 'buyer'),
    quotationCount: offers.length,
    hasNewOffer: offers.some((offer) => offer.unseen.buyer),
    hasNewChat: chats.filter((one) => hasNewChat(one, user)).length,
    ...partnerFor(account, 'buyer'),
  }
}

export function agencyRow(c: Context, account: AgencyAccount, user: User): CallRow {
  const call = callBehind(account)
  // While the estimate is not paid, nothing is to be done for the vessel.
  const waits = account.status === 'A' && account.details.payment === 'PPM'
  // The company fields are the owner's here, whereas in `ownerRow` they are the agency's. An
  // accepted account with its prefund unpaid is shown to the agency as "O", although
  // `paymentStatus` still gives "PPM".
  return {
    ...shared(c, call),
    quotationId: hasOffer(account) ? quotationIdOf(account) : undefined,
    supplyId: idAs('supplyId', account),
    ...ownerOf(call),
    ...amountsOf(account),
    status: waits ? 'O' : statusOf(account),
    isOutdated: isOutdated(account),
    statusAck: account.unseen.seller,
    messageAck: Number(hasNewChat(account, user)),
    ...partnerFor(account, 'seller'),
  }
}
