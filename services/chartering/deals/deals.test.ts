import { paths as bunkeringPaths } from '@/bunkering/endpoints'
import { paths } from '@/chartering/endpoints'
import type { CargoEnquiry, CharterOffer, OfferForm } from '@/chartering/records'
import { paths as chatPaths } from '@/chat/endpoints'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation, withIds } from '@/core/settings/operations'
import { paths as homePaths } from '@/home/endpoints'
import { callerFor, hire, signedIn } from '../../../tests/marketCalls'
import { accountOfUser } from '../../chat/accounts'
import { conversations } from '../../chat/conversations'
import { bidsOf, type Deal, dealsOf, findDeal } from '../../market/deals'
import { companyNamed, userNamed } from '../../market/parties'
import { DAY, HOUR } from '../../market/times'
import { resetRecords } from '../../records/lists'
import { notifications } from '../../records/notifications'
import { portAt } from '../../records/ports'
import { type User, users } from '../../records/users'
import { vessels } from '../../records/vessels'

type Caller = ReturnType<typeof signedIn>

const at = (operation: Operation, ...ids: string[]) => addressOf(withIds(operation, ...ids))
const [charterer, owner, rival, supplier] = (['cargoOwner', 'both', 'buyer', 'supplier'] as const).map(
  (name) => signedIn(name),
) as [Caller, Caller, Caller, Caller]

beforeEach(resetRecords)
afterEach(() => jest.restoreAllMocks())

async function post(who = charterer, more: object = {}): Promise<string> {
  const cargo = {
    charteringType: 'VC',
    vesselType: 'DRY BULK',
    cargoName: 'Wheat',
    volume: '30000',
    page: { pageNo: 1, pageSize: 100 },
    matched: [],
    loadingPortId: portAt('BRSSZ').id,
    dischargingPortId: portAt('CNTAO').id,
    laycanFrom: Date.now() + 5 * DAY,
    laycanTo: Date.now() + 9 * DAY,
    companyName: 'Saltgrass Commodities',
    contactPerson: 'Ilse Baumgartner',
    email: 'ilse@example',
    ...more,
  }
  await who.post(at(paths.inviteOfferV3), cargo)
  return dealsOf('chartering.cargo')[0]?.id ?? ''
}

const ownersOf = new Map([
  [owner, 'Amber Quay'],
  [rival, 'Northern Lantern'],
])

const [ship] = vessels
const terms = (enquiryId: string, more: Partial<OfferForm> = {}): OfferForm => ({
  enquiryId,
  offerId: null,
  vesselId: ship?.vessel_id ?? '',
  vesselName: ship?.name_of_ship ?? '',
  freight: '38.50',
  freightType: 'PER_MT',
  demurrage: '18,000',
  remarks: 'Gearless',
  documents: [],
  shipownerId: '',
  shipownerName: '',
  lastCargo: '',
  subjectDueTime: '',
  commission: '',
  commissionType: 'PERCENT',
  expiredTime: Date.now() + DAY,
  ...more,
})

/** The newest of its company. */
async function offer(who: Caller, enquiryId: string, more?: Partial<OfferForm>) {
  const answer = await who.post(at(paths.makeOrUpdateOffer), terms(enquiryId, more))
  const companyId = companyNamed(ownersOf.get(who) ?? 'Amber Quay')
  const cargo = findDeal(enquiryId) as Deal
  const made = bidsOf(cargo).findLast(({ seller }) => seller?.companyId === companyId)
  return { ...answer, offerId: made?.id ?? '' }
}

const read = async (who: Caller, offerId: string): Promise<CharterOffer> =>
  (await who.get(at(paths.getMyCargoOfferDetails, offerId))).data

/** As the page does on which the charterer reads it. */
async function see(who: Caller, offerId: string) {
  await who.post(at(paths.readNewOffer), { offerIds: [offerId] })
  return read(who, offerId)
}

/** The tabs, what is new in each, and the row of one enquiry. */
async function listFor(who: Caller, operation: Operation, enquiryId: string) {
  const { data } = await who.post(at(operation), {
    tag: 'ALL',
    page: { pageNo: 1, pageSize: 100 },
    deviceId: '',
  })
  const rows: (CargoEnquiry & CharterOffer)[] = data.enquiryList ?? data.offerList
  return { ...data, row: rows.find((row) => row.enquiryId === enquiryId) }
}

test('from an offer that nobody has asked for to the final information, each side knows how it stands', async () => {
  const enquiryId = await post()
  const { offerId } = await offer(owner, enquiryId)
  const { offerId: other } = await offer(rival, enquiryId, { freight: '36' })
  const standing = async () => {
    const [mine, theirs, lost] = await Promise.all([
      listFor(charterer, paths.getMyCargoList, enquiryId),
      listFor(owner, paths.charteringGetMyOrderList, enquiryId),
      listFor(rival, paths.charteringGetMyOrderList, enquiryId),
    ])
    const newForOwner = theirs.row?.readNew
    return [
      mine.row?.cargoStatus,
      mine.row?.readNew,
      theirs.row?.offerStatus,
      newForOwner,
      lost.row?.offerStatus,
    ]
  }
  expect(await standing()).toEqual(['OPEN', 2, 'NEW_OFFER', 0, 'NEW_OFFER'])
  expect((await see(charterer, offerId)).freight).toBe('38.50')
  expect(await standing()).toEqual(['OPEN', 1, 'NEW_OFFER', 0, 'NEW_OFFER'])

  const deal = { enquiryId, offerId }
  const delivery = {
    ...deal,
    type: 'DELIVE',
    finalAmount: '1,155,000.00',
    paymentStatus: 'Paid',
    deliveryDate: Date.now(),
    remarks: '',
    documents: [],
  }
  const steps: [Caller, Operation, object, unknown[]][] = [
    [charterer, paths.charteringAcceptOffer, { offerId }, ['ACCEPTED', 0, 'ACCEPTED', 1, 'INVALID']],
    [
      owner,
      paths.offerRecapSendAction,
      {
        ...deal,
        type: 'ON_SUB',
        expireTime: Date.now() + DAY,
        q88Documents: [],
        otherDocuments: [],
        recapDocuments: [{ documentName: 'Recap.pdf', documentUrl: 'https://files/1', description: '' }],
      },
      ['ON_SUB', 1, 'ON_SUB', 0, 'INVALID'],
    ],
    [
      charterer,
      paths.liftSubAction,
      { ...deal, type: 'FIX', remarks: 'Fine', documents: [] },
      ['FIXED', 0, 'FIXED', 1, 'INVALID'],
    ],
    [owner, paths.soDelivery, delivery, ['DELIVERED', 1, 'DELIVERED', 0, 'INVALID']],
  ]
  for (const [who, operation, form, expected] of steps) {
    expect((await who.post(at(operation), form)).errorCode).toBe(0)
    expect(await standing()).toEqual(expected)
  }
  const { data: fixed } = await charterer.get(at(paths.getOfferInfo, offerId))
  expect(fixed).toMatchObject({ liftSubRemarks: 'Fine', recapDocs: [{ documentName: 'Recap.pdf' }] })
  const { data: quotation } = await owner.get(at(paths.charteringQuotationDetail, enquiryId, offerId))
  expect(quotation.offer.finalAmountInfo).toMatchObject({ amount: '1,155,000.00', attachmentList: [] })
  const news = notifications.find(({ extras }) => extras?.quotationId === other)?.content
  expect(typeof news === 'function' && news('en')).toMatch(/^Another offer has been accepted/)
})

test('who may offer, and how often', async () => {
  const enquiryId = await post(owner)
  const refusals = [
    [supplier, 'Only ship owners can make an offer'],
    [owner, 'This is your own cargo'],
  ] as const
  for (const [who, refusal] of refusals) expect((await offer(who, enquiryId)).errMsg).toBe(refusal)
  expect((await offer(rival, enquiryId, { vesselName: '' })).errMsg).toMatch(/select the vessel/)

  const { offerId: first } = await offer(rival, enquiryId)
  expect((await offer(rival, enquiryId, { freight: '37' })).offerId).toBe(first)
  await rival.post(at(paths.soWithdrawOffer), { offerId: first })
  expect((await owner.get(at(paths.getMyCargoOffers, enquiryId))).data.offerList).toEqual([])
  const { offerId: second } = await offer(rival, enquiryId)
  expect(second).not.toBe(first)

  // What has run out can be offered again.
  const now = Date.now()
  jest.spyOn(Date, 'now').mockReturnValue(now + 2 * DAY)
  expect((await listFor(rival, paths.charteringGetMyOrderList, enquiryId)).row?.offerStatus).toBe('EXPIRED')
  expect((await offer(rival, enquiryId, { offerId: second })).offerId).toBe(second)
})

test('nobody accepts terms that have changed since they were read', async () => {
  const enquiryId = await post()
  const { offerId } = await offer(owner, enquiryId)
  await read(charterer, offerId)
  await offer(owner, enquiryId, { offerId, freight: '42' })
  const accept = () => charterer.post(at(paths.charteringAcceptOffer), { offerId })
  expect((await accept()).errMsg).toMatch(/check it again/)
  // The list of all offers says them in short.
  await charterer.get(at(paths.getMyCargoOffers, enquiryId))
  expect((await accept()).errMsg).toMatch(/check it again/)
  await read(charterer, offerId)
  expect((await accept()).errorCode).toBe(0)
  expect((await offer(owner, enquiryId, { offerId, freight: '50' })).errMsg).toMatch(/accepted/)
})

test('the subjects that nobody lifts in time end the deal', async () => {
  const enquiryId = await post()
  const { offerId } = await offer(owner, enquiryId)
  await charterer.post(at(paths.charteringAcceptOffer), { offerId })
  const papers = { recapDocuments: [], q88Documents: [], otherDocuments: [] }
  const recap = { type: 'ON_SUB', enquiryId, offerId, expireTime: Date.now() + HOUR, ...papers }
  await owner.post(at(paths.offerRecapSendAction), recap)
  const now = Date.now()
  jest.spyOn(Date, 'now').mockReturnValue(now + 2 * HOUR)
  const lift = { type: 'FIX', offerId, enquiryId, remarks: '', documents: [] }
  const late = await charterer.post(at(paths.liftSubAction), lift)
  expect(late.errMsg).toMatch(/expired/)
  const { row } = await listFor(charterer, paths.getMyCargoList, enquiryId)
  expect(row).toMatchObject({ cargoStatus: 'EXPIRED', preStatus: 'ON_SUB', offerId })
})

test('a charterer without a name has one only for the owner whose offer was taken', async () => {
  const enquiryId = await post(charterer, { anonymous: true })
  const { offerId } = await offer(owner, enquiryId)
  const { id, name } = userNamed('cargoOwner')
  const answers = async () =>
    JSON.stringify([
      await read(owner, offerId),
      await listFor(owner, paths.charteringGetMyOrderList, enquiryId),
      await owner.get(`${addressOf(paths.charteringEnquiryTemplateMessage)}?id=${enquiryId}`),
      await owner.get(at(paths.getMyCargoDetails, enquiryId)),
    ])
  const before = (await listFor(owner, paths.charteringGetMyOrderList, enquiryId)).row
  expect(JSON.stringify(before)).not.toMatch(new RegExp(`${id}|${name}|Saltgrass|ilse@|Wheat`))
  expect(JSON.stringify(await read(owner, offerId))).not.toMatch(new RegExp(`${id}|${name}|Saltgrass|ilse@`))

  // The chat with whoever has no name keeps it so, whichever side opens it.
  const find = async (who: Caller, userId?: string) =>
    (await who.post(addressOf(chatPaths.imbrokerIMIdByBizUserId), { userId })).data.imUserName
  const partner = await find(owner, before?.enquiryUserId)
  const me = accountOfUser(userNamed('both')).imUserName
  const chat = await owner.post(addressOf(chatPaths.imbrokerCreateChatGroup), {
    bizType: 'CHARTERING',
    bizId: enquiryId,
    groupOwner: me,
    groupChat: false,
    groupMembers: [{ imUserName: me }, { imUserName: partner, anonymous: true }],
  })
  expect(JSON.stringify(chat)).not.toContain(name)
  expect(await find(owner, before?.ownUserId)).toBe('desk-chartering')

  await charterer.post(at(paths.charteringAcceptOffer), { offerId })
  expect(await answers()).toContain('Ilse Baumgartner')
})

test('a guest reads and accepts offers by the phone that has posted the cargo, and by no other', async () => {
  const guest = callerFor()
  const enquiryId = await post(guest, { deviceId: 'phone-1' })
  const { offerId } = await offer(owner, enquiryId)
  const readAs = (deviceId: string, operation: Operation, id: string) =>
    guest.get(`${at(operation, id)}?deviceId=${deviceId}`)
  const acceptAs = (deviceId: string) => guest.post(at(paths.charteringAcceptOffer), { deviceId, offerId })
  expect((await readAs('phone-2', paths.getMyCargoOffers, enquiryId)).errorCode).not.toBe(0)
  expect((await readAs('phone-2', paths.getMyCargoOfferDetails, offerId)).errorCode).not.toBe(0)
  expect((await acceptAs('phone-2')).errorCode).not.toBe(0)
  expect((await readAs('phone-1', paths.getMyCargoOffers, enquiryId)).data.offerList).toHaveLength(1)
  expect((await acceptAs('phone-1')).errorCode).toBe(0)
  expect(JSON.stringify(await read(owner, offerId))).not.toContain('phone-1')
})

test('no other page tells who has posted a cargo without a name', async () => {
  const guest = callerFor()
  const enquiryId = await post(guest, {
    deviceId: 'phone-1',
    anonymous: true,
    cargoName: 'SECRET seeds',
    companyName: 'SECRET Grain',
    contactPerson: 'SECRET',
    email: 'SECRET@example',
    matched: [{ shipOwnerId: companyNamed('Amber Quay'), shipOwnerName: 'Amber Quay', source: 'Open' }],
  })
  const pages = [
    addressOf(withIds(bunkeringPaths.getGuestOrderDetails, enquiryId)),
    addressOf(withIds(bunkeringPaths.bunkerRfqDetails, enquiryId)),
    `${addressOf(shared.RFQ)}?rfqId=${enquiryId}`,
    addressOf(homePaths.getHomeMyTasksInfo),
  ]
  for (const who of [guest, owner])
    for (const page of pages) expect(JSON.stringify(await who.get(page))).not.toContain('SECRET')
})

test('of several people in the company of an owner, the charterer talks to whoever has offered', async () => {
  const colleague = hire('Amber Quay')
  const { id } = users.at(-1) as User
  const enquiryId = await post()
  const { offerId } = await offer(colleague, enquiryId)
  expect(await read(charterer, offerId)).toMatchObject({ offerUserId: id })
})

test('a message counts once, however many deals the two have', async () => {
  const news = async () =>
    (await charterer.post(at(paths.charteringRedCount), { deviceId: '' })).data.myCargoRedCnt
  const ids = [await post(), await post()]
  const before = await news()
  for (const enquiryId of ids) {
    const { offerId } = await offer(owner, enquiryId)
    await see(charterer, offerId)
    await charterer.post(at(paths.charteringAcceptOffer), { offerId })
  }
  // One for each offer.
  expect((await news()) - before).toBe(2)
})

test('an offer is in the chat of the two, and waits on the home screen until it is read', async () => {
  const enquiryId = await post(charterer, {
    matched: [{ shipOwnerId: companyNamed('Amber Quay'), shipOwnerName: 'Amber Quay', source: 'Open' }],
  })
  const tasksOf = async (who: Caller) => {
    const { data } = await who.get(addressOf(homePaths.getHomeMyTasksInfo))
    const { arr = [] } = data.find(({ type }: { type: string }) => type === 'CH') ?? {}
    return arr.filter((task: CharterOffer) => task.enquiryId === enquiryId)
  }
  expect(await tasksOf(owner)).toMatchObject([{ subType: 'VC Offered', orderStatus: 'Pending' }])
  const { offerId } = await offer(owner, enquiryId)
  const messages = [...conversations.values()]
    .filter(({ groupChat, bizId }) => !groupChat && bizId === enquiryId)
    .flatMap((chat) => chat.messages)
  expect(JSON.parse(messages.at(-1)?.ext.deal?.msgDetail ?? '{}')).toMatchObject({
    offerId,
    enquiryId,
    freight: '38.50',
    charteringType: 'VC',
  })
  const offers = () => listFor(charterer, paths.getMyCargoList, enquiryId)
  expect([await tasksOf(owner), await tasksOf(charterer)]).toMatchObject([[], [{ offerId }]])
  await see(charterer, offerId)
  expect([await tasksOf(charterer), (await offers()).row?.readNew]).toEqual([[], 0])
})
