/*
 * Checks how the standing of one account is put together from three records that may disagree: the
 * row of a list, the call, and the account itself. Each case builds them from short tuples, passes
 * them through standingOf, and looks at the outcome that a reader would notice. For owners that is
 * the stage, for agencies the page on which they go on.
 */
import { agencysStep, ownersStep, stageOf } from './callStage'
import type { AccountRecord, CallRecord, CallRow, Standing } from './records'
import { standingOf } from './standing'

// The reader's role hangs on `companyId` alone here, so `standing` passes 'owner' or 'agency' as
// that of the call.
jest.mock('./isOwnCall', () => ({ isOwnCall: ({ companyId }: CallRecord) => companyId === 'owner' }))

/** As replies are read: of nulls, only that of a payment stays. */
type Said = [status?: string | null, paymentStatus?: string | null, others?: Partial<Standing>]
/**
 * A null status becomes undefined while a null payment stays null. `rest` is spread last and wins
 * over the tuple.
 */
const recordOf = <Kind>([status, paymentStatus, others]: Said, rest = {}) =>
  ({ rfqId: '7', status: status ?? undefined, paymentStatus, ...others, ...rest }) as Kind

/**
 * A missing row or account stays undefined instead of becoming an empty record, as the two cases
 * without a row need.
 */
const standing = (reader: string, row: Said | undefined, call: Said, account?: Said) =>
  standingOf(
    recordOf<CallRecord>(call, { companyId: reader }),
    row && recordOf<CallRow>(row),
    account && recordOf<AccountRecord>(account, { id: 'this' }),
  )

/**
 * The account under test has the id 'this', so a row with this `quotationId` names it, and one
 * with 'rival' names another.
 */
const isThis = { quotationId: 'this' }
const isRival = { quotationId: 'rival' }

// The columns are row, call, account and expected stage. With the call at A and PPM and the
// account at O, a row that names the rival gives 'over', and one that names this account
// 'unpaidUnderWay'. Without a payment, an open row that names a rival ends nothing: the stage is
// 'offered'.
test.each<[string, Said | undefined, Said, Said, string]>([
  ['a rival is to be paid', ['A', 'PPM', isRival], ['A', 'PPM'], ['O'], 'over'],
  ['it is to be paid', ['A', 'PPM', isThis], ['A', 'PPM'], ['O'], 'unpaidUnderWay'],
  ['it is to be paid, among the open ones', ['O', 'PPM', isThis], ['O', 'PPM'], ['O'], 'unpaid'],
  ['only the call tells of the payment', ['A', null, isThis], ['A', 'PPM'], ['A', null], 'unpaidUnderWay'],
  ['the row has no status', [null, null, isThis], ['A', 'PPM'], ['O'], 'unpaidUnderWay'],
  ['only payments are told', [null, 'PPM', isThis], [null, 'PPM'], [null], 'unpaid'],
  ['only a payment to a rival is told', [null, 'PPM', isRival], [null, 'PPM'], [null], 'over'],
  ['it is paid', ['A', 'PRP', isThis], ['A', 'PRP'], ['O'], 'underWay'],
  ['its balance is left', ['Z', null, isThis], ['Z', 'PRP'], ['V'], 'owed'],
  ['an open call names one of its estimates', ['O', null, isRival], ['O'], ['O'], 'offered'],
  ['nothing names what is accepted', undefined, ['A', 'PPM'], ['O'], 'over'],
  ['the account itself knows', undefined, ['A', 'PPM'], ['A'], 'unpaidUnderWay'],
])('what an owner reads of an account when %s', (_, row, call, account, stage) => {
  expect(stageOf(standing('owner', row, call, account))).toBe(stage)
})

// An open row with `acceptedDttm` leads to the account's page, and one without it to the estimate,
// even where the call says PPM.
test.each<[string, Said, Said, Said | undefined, string]>([
  ['asked for another final one', ['V', 'PRP', { operationStatus: 5 }], ['V'], ['V'], 'FDASubmissionScreen'],
  ['under way, and not paid yet', ['A', 'PPM'], ['A', 'PPM'], ['A'], 'FDASubmissionScreen'],
  ['kept open until it is paid', ['O', 'PPM', { acceptedDttm: 1 }], ['A'], ['A'], 'PDADetailsScreen'],
  ['still open to it', ['O'], ['O', 'PPM'], undefined, 'PDASubmissionScreen'],
])('where an agency goes on with a call that is %s', (_, row, call, account, page) => {
  expect(agencysStep({ rfqId: '7', ...standing('agency', row, call, account) })?.page).toBe(page)
})

// Without a `quotationId` there is no account to open, so the link takes the call's `rfqId` to the
// list of offers.
test('an owner whose row does not name the accepted account finds it in the list of all', () => {
  expect(ownersStep({ rfqId: '7', status: 'A', paymentStatus: 'PPM' }).link).toEqual([
    ...['SOOfferListScreen', { rfqId: '7' }],
  ])
})
