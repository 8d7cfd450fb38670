/*
 * Calls the chartering endpoints as a charterer, an owner, a stranger and a guest, and checks what
 * each of them gets back. Cargoes are posted through the same endpoint that takes the invitations,
 * and their ids are then read from the stored deals. The tests share these records and change some
 * of them in place, which is why the records are reset before each test.
 */
import { paths } from '@/chartering/endpoints'
import type { Invited, MatchedVessel } from '@/chartering/records'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation, withIds } from '@/core/settings/operations'
import { paths as home } from '@/home/endpoints'
import { callerFor, signedIn } from '../../tests/marketCalls'
import { dealsOf } from '../market/deals'
import { companyNamed, userNamed } from '../market/parties'
import { DAY } from '../market/times'
import { resetRecords } from '../records/lists'
import { portAt } from '../records/ports'
import { companyOf } from '../records/users'
import { fleet } from './fleet'
import { openCargoes, vesselsFor } from './matches'
import type { CargoDetails } from './records'

const at = (operation: Operation, id = '') => addressOf(withIds(operation, id))

/**
 * The invitation test reads at the second of these what was sent to Amber Quay, so that account
 * has to belong to that company.
 */
const [charterer, owner, stranger, guest] = [
  signedIn('cargoOwner'),
  signedIn('both'),
  signedIn('buyer'),
  callerFor(),
]

beforeEach(resetRecords)

const page = { pageNo: 1, pageSize: 100 }
const homeList = { keyword: '', selection: [], ...page }

/**
 * A dry cargo on the open market that invites nobody. The spread comes last, so a test can replace
 * any of the fields.
 */
const cargo = (more: object = {}) => ({
  vesselType: 'DRY BULK',
  charteringType: 'VC',
  page,
  cargoName: 'Steam coal',
  volume: '55000',
  loadingPortId: portAt('IDSRI').id,
  dischargingPortId: portAt('CNCAN').id,
  laycanFrom: Date.now() + 8 * DAY,
  laycanTo: Date.now() + 16 * DAY,
  cargoStatus: 'MARKET_ORDER',
  anonymous: false,
  businessType: 'No-Comm',
  companyName: 'Quillwort',
  contactPerson: 'Quentin',
  email: 'quentin@quillwort.example',
  phoneNumber: '55512345',
  matched: [] as Invited[],
  ...more,
})

/**
 * Counts on dealsOf listing the newest cargo first. The answer of the call is not looked at here,
 * and without a cargo the id is empty.
 */
async function post(who: typeof guest, more?: object) {
  await who.post(at(paths.inviteOfferV3), cargo(more))
  return dealsOf('chartering.cargo')[0]?.id ?? ''
}

test('every cargo of the samples finds a vessel', async () => {
  const found = await Promise.all(
    openCargoes().map(async (one) => ({ ...one, ...(await vesselsFor(one.details, {})) })),
  )
  // Without a minimum, an empty list of cargoes would pass the next check. That one compares
  // numbers and details, so a failure shows which cargoes found nothing.
  expect(found.length).toBeGreaterThanOrEqual(70)
  expect(
    found.filter(({ vesselList }) => vesselList.length === 0).map(({ no, details }) => [no, details]),
  ).toEqual([])
})

test('an invitation arrives once at the owner of the ticked vessels, and names one of them', async () => {
  // The search takes sector, charter type and page at the top and the other terms under
  // drybulkInfo, so the posted form is taken apart. Contacts and invitations are no part of a
  // search.
  const { matched, companyName, contactPerson, email, phoneNumber, ...terms } = cargo()
  const { vesselType, charteringType, page: all, ...drybulkInfo } = terms
  const query = { vesselType, charteringType, page: all, drybulkInfo }
  const { data } = await charterer.post(at(paths.matchVesselNew), query)
  const ofOwner = (data.vesselList as MatchedVessel[]).filter(
    ({ shipOwnerId }) => shipOwnerId === companyNamed('Amber Quay'),
  )
  expect(ofOwner[0]).toMatchObject({ vesselName: 'AUTUMN CRANE', source: 'AIS' })
  const asked = ofOwner.map(({ vesselId, vesselName, shipOwnerId, shipOwnerName, source }) => ({
    vesselId,
    vesselName,
    shipOwnerId,
    shipOwnerName,
    source,
  }))
  // The ticked vessels go in twice. An owner has one living offer for a cargo, which offerOf hands
  // back instead of adding another, so one row is expected, with the name of the first vessel.
  const enquiryId = await post(charterer, { matched: [...asked, ...asked] })
  const orders = { tag: 'OPEN', page, deviceId: '' }
  const { offerList } = (await owner.post(at(paths.charteringGetMyOrderList), orders)).data
  const mine = offerList.filter((offer: { enquiryId: string }) => offer.enquiryId === enquiryId)
  expect(mine).toHaveLength(1)
  expect(mine[0]).toMatchObject({ offerStatus: 'INVITE', readNew: 1, vesselName: 'AUTUMN CRANE' })
  // The same invitation has to show in three places: the owner's orders, the status of the cargo
  // and the list of invited cargoes.
  expect((await owner.get(at(paths.checkOfferStatusOfEnquiry, enquiryId))).data).toBe('INVITE')
  const listed = await owner.post(at(paths.getEnquiryList), { enquiryType: 'INVITED', page })
  expect(JSON.stringify(listed.data)).toContain(enquiryId)
})

test('what a guest has posted is for that phone alone, until somebody signs in there', async () => {
  const deviceId = 'phone-one'
  const enquiryId = await post(guest, { deviceId })
  // Reading sends the phone in the address, while the posts below send it in the body.
  const read = async (phone: string) =>
    (await guest.get(`${at(paths.getCargoDetails, enquiryId)}?deviceId=${phone}`)).data
  expect((await read(deviceId)).deviceId).toBe(deviceId)
  expect(JSON.stringify(await read('phone-two'))).not.toContain(deviceId)
  const mask = (phone: string) =>
    guest.post(at(paths.updateCargoAnonymous), { id: enquiryId, anonymous: true, deviceId: phone })
  // The wrong phone tries first, while the cargo is still unmasked, and the right one then shows
  // that the request itself is valid.
  expect((await mask('phone-two')).errorCode).not.toBe(0)
  expect((await mask(deviceId)).errorCode).toBe(0)

  const vesselId = fleet[0]?.vessel.vessel_id
  const position = {
    openDate: Date.now() + DAY,
    openPortId: portAt('SGSIN').id,
    openPortName: 'Singapore',
    availability: 1,
    vesselName: '',
    charteringType: 'ALL',
    anonymous: false,
    businessType: 'No-Comm',
    email: '',
    contactPerson: '',
    phoneNumber: '',
  }
  // The guest's fleet is kept by phone as well: one vessel on the phone that added it, none on the
  // other.
  await guest.post(at(paths.addVesselToFleet), { vesselId, ...position, deviceId })
  const fleetOf = async (caller: typeof guest, phone = '') =>
    (await caller.post(at(shared.fleetAppSample), { ...page, deviceId: phone })).data.content.length
  expect([await fleetOf(guest, deviceId), await fleetOf(guest, 'phone-two')]).toEqual([1, 0])

  // This account may have vessels already, so they are counted before it takes over the phone. The
  // rise by one is then the guest's vessel.
  const before = await fleetOf(stranger)
  await stranger.post(addressOf(shared.belongTo), { deviceId })
  expect(await fleetOf(stranger)).toBe(before + 1)
  expect((await stranger.get(at(paths.getCargoDetails, enquiryId))).data.enquiryUserId).toBe(
    userNamed('buyer').id,
  )
})

test('whoever stays without a name has none where no page of chartering could hide it', async () => {
  const user = userNamed('both')
  const enquiryId = await post(owner, { anonymous: true })
  const entry = fleet.find(
    ({ owner: { companyId }, isOnMarket }) => isOnMarket && companyId === user.companyId,
  )
  if (!entry) throw new Error('No vessel on the market')
  // All vessels and cargoes of this owner are masked, not just the new ones. Otherwise another
  // entry, which may show the name, would turn up in the same lists and fail the test.
  for (const one of fleet) if (one.owner.companyId === user.companyId) one.isAnonymous = true
  for (const { buyer, details } of dealsOf<CargoDetails>('chartering.cargo'))
    if (buyer?.userId === user.id) details.anonymous = true
  const { vessel, id } = entry
  // Whatever would give the owner away: the ship's name and numbers, the user, the company, and
  // the contacts typed into the cargo. They become text because they are looked for in the JSON of
  // the answers.
  const kept = [
    ...[vessel.name_of_ship, vessel.imo, vessel.mmsi],
    ...[user.id, user.name, user.email, companyOf(user)?.name, companyOf(user)?.id, companyOf(user)?.email],
    ...['Quillwort', 'Quentin', '55512345'],
  ].map(String)
  // The owner is not among the callers, as owners may read their own details.
  for (const caller of [stranger, charterer, guest]) {
    const answers = [
      await caller.post(shared.getCharteringCargo, { id: 6, ...homeList }),
      await caller.post(shared.getCharteringVessel, { id: 7, ...homeList }),
      await caller.post(addressOf(home.homeSearch), {
        keyword: 'singapore',
        module: 'chartering',
        sortModule: null,
        page,
        deviceId: 'phone',
        channel: 'APP',
      }),
      await caller.get(`${addressOf(paths.charteringEnquiryTemplateMessage)}?id=${enquiryId}`),
      await caller.get(`${addressOf(paths.charteringVesselTemplateMessage)}?id=${id}`),
    ]
    const told = answers.map((answer, index) => {
      // A refused call would hold no names and so pass unnoticed, hence the check of the code
      // first. The index tells which of the five answers failed.
      expect([index, answer.errorCode]).toEqual([index, 0])
      return [index, kept.filter((secret) => JSON.stringify(answer).includes(secret))]
    })
    expect(told.filter(([, secrets]) => (secrets as string[]).length > 0)).toEqual([])
  }
})
