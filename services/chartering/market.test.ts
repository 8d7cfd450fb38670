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

const [charterer, owner, stranger, guest] = [
  signedIn('cargoOwner'),
  signedIn('both'),
  signedIn('buyer'),
  callerFor(),
]

beforeEach(resetRecords)

const page = { pageNo: 1, pageSize: 100 }
const homeList = { keyword: '', selection: [], ...page }

const cargo = (more: object = {}) => ({
  ...{ vesselType: 'DRY BULK', charteringType: 'VC', page },
  ...{ cargoName: 'Steam coal', volume: '55000', volumeUnit: 'MT' },
  ...{ loadingPortId: portAt('IDSRI').id, dischargingPortId: portAt('CNCAN').id },
  ...{ laycanFrom: Date.now() + 8 * DAY, laycanTo: Date.now() + 16 * DAY },
  ...{ cargoStatus: 'MARKET_ORDER', anonymous: false, businessType: 'No-Comm' },
  ...{ companyName: 'Quillwort', contactPerson: 'Quentin', email: 'quentin@quillwort.example' },
  ...{ contactNumber: '55512345', matched: [] as Invited[], ...more },
})

test('every cargo of the samples finds a vessel', async () => {
  const found = await Promise.all(
    openCargoes().map(async (one) => ({ ...one, ...(await vesselsFor(one.details, {}, one)) })),
  )
  expect(found.length).toBeGreaterThanOrEqual(70)
  expect(
    found.filter(({ vesselList }) => vesselList.length === 0).map(({ no, details }) => [no, details]),
  ).toEqual([])
})

test('an invitation arrives once at the owner of the ticked vessels, and names one of them', async () => {
  const { data } = await charterer.post(at(paths.matchVesselNew), { ...cargo(), drybulkInfo: cargo() })
  const ofOwner = (data.vesselList as MatchedVessel[]).filter(
    ({ shipOwnerId }) => shipOwnerId === companyNamed('Amber Quay'),
  )
  expect(ofOwner[0]).toMatchObject({ vesselName: 'AUTUMN CRANE', source: 'AIS', invited: false })
  const form = cargo({ matched: [...ofOwner, ...ofOwner] })
  const { enquiryId } = (await charterer.post(at(paths.inviteOfferV3), form)).data
  const { offerList } = (await owner.post(at(paths.charteringGetMyOrderList), { tag: 'OPEN', page })).data
  const mine = offerList.filter((offer: { enquiryId: string }) => offer.enquiryId === enquiryId)
  expect(mine).toHaveLength(1)
  expect(mine[0]).toMatchObject({ offerStatus: 'INVITE', readNew: 1, vesselName: 'AUTUMN CRANE' })
  const again = await charterer.get(at(paths.matchByEnquiryId, enquiryId))
  expect(again.data.vesselList.filter(({ invited }: MatchedVessel) => invited)).toHaveLength(ofOwner.length)
  expect((await owner.get(at(paths.checkOfferStatusOfEnquiry, enquiryId))).data).toBe('INVITE')
  const listed = await owner.post(at(paths.getEnquiryList), { enquiryType: 'INVITED', page })
  expect(JSON.stringify(listed.data)).toContain(enquiryId)
})

test('an invitation to an owner without a name does not tell which of the others are the same', async () => {
  const { enquiryId } = (await charterer.post(at(paths.inviteOfferV3), cargo())).data
  const found = async (): Promise<MatchedVessel[]> =>
    (await charterer.get(at(paths.matchByEnquiryId, enquiryId))).data.vesselList
  const hidden = (await found()).filter(({ anonymous }) => anonymous)
  expect(hidden.length).toBeGreaterThan(0)
  for (const { vesselId, shipOwnerId: shiponwerId } of hidden)
    await charterer.post(at(paths.addToEnquiry), { enquiryId, vesselId, shiponwerId })
  expect((await found()).filter(({ invited }) => invited).map(({ vesselId }) => vesselId)).toEqual(
    hidden.map(({ vesselId }) => vesselId),
  )
})

test('what a guest has posted is for that phone alone, until somebody signs in there', async () => {
  const deviceId = 'phone-one'
  const { enquiryId } = (await guest.post(at(paths.inviteOfferV3), { ...cargo(), deviceId })).data
  const read = async (phone: string) =>
    (await guest.get(`${at(paths.enquiryDetails, enquiryId)}?deviceId=${phone}`)).data
  expect((await read(deviceId)).deviceId).toBe(deviceId)
  expect(JSON.stringify(await read('phone-two'))).not.toContain(deviceId)
  const mask = (phone: string) =>
    guest.post(at(paths.updateCargoAnonymous), { id: enquiryId, anonymous: true, deviceId: phone })
  expect((await mask('phone-two')).errorCode).not.toBe(0)
  expect((await mask(deviceId)).errorCode).toBe(0)

  const vesselId = fleet[0]?.vessel.vessel_id
  const position = { openDate: Date.now() + DAY, openPortId: portAt('SGSIN').id, availability: 1 }
  await guest.post(at(paths.addVesselToFleet), { vesselId, ...position, deviceId })
  const fleetOf = async (caller: typeof guest, phone = '') =>
    (await caller.post(at(shared.fleetAppSample), { ...page, deviceId: phone })).data.total
  expect([await fleetOf(guest, deviceId), await fleetOf(guest, 'phone-two')]).toEqual([1, 0])

  const before = await fleetOf(stranger)
  await stranger.post(addressOf(shared.belongTo), { deviceId })
  expect(await fleetOf(stranger)).toBe(before + 1)
  expect((await stranger.get(at(paths.enquiryDetails, enquiryId))).data.enquiryUserId).toBe(
    userNamed('buyer').id,
  )
})

test('whoever stays without a name has none in anything that others get', async () => {
  const user = userNamed('both')
  const { enquiryId } = (await owner.post(at(paths.inviteOfferV3), cargo({ anonymous: true }))).data
  const entry = fleet.find(
    ({ owner: { companyId }, isOnMarket }) => isOnMarket && companyId === user.companyId,
  )
  if (!entry) throw new Error('No vessel on the market')
  for (const one of fleet) if (one.owner.companyId === user.companyId) one.isAnonymous = true
  for (const { buyer, details } of dealsOf<CargoDetails>('chartering.cargo'))
    if (buyer?.userId === user.id) details.anonymous = true
  const { vessel, id } = entry
  const kept = [
    ...[vessel.name_of_ship, vessel.imo, vessel.mmsi, vessel.vessel_id],
    ...[user.id, user.name, user.email, companyOf(user)?.name, companyOf(user)?.id, companyOf(user)?.email],
    ...['Quillwort', 'Quentin', '55512345'],
  ].map(String)

  const vesselType = 'ALL'
  const wanted = { ...cargo({ vesselType: 'TANKER', cargoName: 'Gasoil, 10 ppm', volume: '40000' }) }
  const places = { loadingPortId: portAt('SGSIN').id, laycanTo: Date.now() + 60 * DAY }
  for (const caller of [stranger, charterer, guest]) {
    const answers = [
      await caller.post(at(paths.cargoList), { vesselType, page }),
      await caller.post(at(paths.getOpenEnquiryList), { page }),
      await caller.get(at(paths.enquiryDetails, enquiryId)),
      await caller.post(at(paths.getOpenVesselList), { vesselType, page }),
      await caller.post(at(paths.findOpenVesselList), { vesselType }),
      await caller.post(at(paths.vesselDetails, id)),
      await caller.post(at(paths.matchVesselNew), { ...wanted, tankerInfo: { ...wanted, ...places } }),
      await caller.post(shared.getCharteringCargo, { id: 6, ...homeList }),
      await caller.post(shared.getCharteringVessel, { id: 7, ...homeList }),
      await caller.post(addressOf(home.homeSearch), {
        ...{ keyword: 'singapore', module: 'chartering', sortModule: null, page },
        ...{ deviceId: 'phone', channel: 'APP' },
      }),
      await caller.get(`${addressOf(paths.charteringEnquiryTemplateMessage)}?id=${enquiryId}`),
      await caller.get(`${addressOf(paths.charteringVesselTemplateMessage)}?id=${id}`),
    ]
    const told = answers.map((answer, index) => {
      expect([index, answer.errorCode]).toEqual([index, 0])
      return [index, kept.filter((secret) => JSON.stringify(answer).includes(secret))]
    })
    expect(told.filter(([, secrets]) => (secrets as string[]).length > 0)).toEqual([])
  }
  const own = await owner.post(at(paths.vesselDetails, id))
  expect(own.data).toMatchObject({ vesselName: vessel.name_of_ship, createUserId: user.id })
})
