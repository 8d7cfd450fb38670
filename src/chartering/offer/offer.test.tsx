import '../../../tests/measuredLists'
import { offerOf } from '@services/chartering/invitations'
import { post } from '@services/chartering/posting'
import type { CargoDetails, Offer } from '@services/chartering/records'
import { bidsOf, type Deal } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { apply, take } from '@services/market/steps'
import { DAY } from '@services/market/times'
import { memory } from '@services/onlyOnce'
import { portAt } from '@services/records/ports'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { runInAction, when } from 'mobx'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts } from '@/core/feedback/alerts'
import { Toast } from '@/core/feedback/Toast'
import { routeIds } from '@/core/navigation/openScreens'
import { isDone } from '@/core/request/ErrorCode'
import { paths as shared } from '@/core/settings/ApiEndpoints'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { CargoApi } from '../api/CargoApi'
import { OfferApi } from '../api/OfferApi'
import { laycanOf } from '../common/dealRows'
import { paths } from '../endpoints'
import { taskLink } from '../links'
import QuotationDetailsScreen from '../quotations/QuotationDetailsScreen'
import type { CharterOffer } from '../records'
import '../routes'
import { CharterOfferForm } from './CharterOfferForm'
import EditSendOfferScreen from './EditSendOfferScreen'
import { MakeOffer } from './MakeOffer'
import MakeOfferScreen from './MakeOfferScreen'
import { draftOf, type OfferDraft } from './offerForm'

const placeAt = (code: string) => {
  const { id: portId, name: portName, countryCode: countryCode2d } = portAt(code)
  return { portId, portName, countryCode2d }
}

const VOYAGE: Partial<CargoDetails> = {
  charteringType: 'VC',
  cargoName: 'Wheat',
  loadingPort: placeAt('BRSSZ'),
  dischargingPort: placeAt('EGALY'),
  volume: '55000',
  volumeUnit: 'MT',
  loadRate: '8000',
  loadRateUnit: 'MT_SHINC',
}
const HIRE: Partial<CargoDetails> = { charteringType: 'TC', deliveryPort: placeAt('SGSIN') }

const laycan = { laycanFrom: Date.now() + 9 * DAY, laycanTo: Date.now() + 14 * DAY }

const newCargo = (terms: Partial<CargoDetails>) =>
  post({ userId: userNamed('cargoOwner').id }, {
    vesselType: 'TANKER',
    cargoStatus: 'MARKET_ORDER',
    businessType: 'No-Comm',
    anonymous: false,
    ...laycan,
    ...terms,
  } as CargoDetails)

/** The last one for a cargo. */
const offerFor = (cargo: Deal) => bidsOf(cargo).at(-1)?.id ?? ''

const vessel = { id: '1', vesselId: '9700001', vesselName: 'CALM MERIDIAN', availability: 1 }

beforeAll(async () => {
  startSignOn()
  await signInAs('both')
})

const cases: [string, Partial<CargoDetails>, Partial<OfferDraft>][] = [
  [
    'a freight for each tonne, and rates',
    VOYAGE,
    { freight: '38.5', demurrage: '18000.75', cargoQuantityRate: '5' },
  ],
  [
    'a formula, and laytimes in one unit',
    VOYAGE,
    {
      freight: 'BCI 5TC - 5%, max 41,500',
      freightType: 'FORMULA',
      demurrage: '1',
      loadRateType: 'loadLayTime',
      loadLayTime: '36',
      dischargeLayTime: '48.5',
      layTimeOption: 'SHEX,UU',
      commission: '3.75',
      remarks: 'No ice',
    },
  ],
  ['Worldscale points', VOYAGE, { freight: '102.5', freightType: 'WS', demurrage: '30000' }],
  ['a hire, and all that is optional empty', HIRE, { dailyHire: '14250.5' }],
  [
    'a lump sum for a hire, with deadlines',
    HIRE,
    {
      dailyHire: '900000',
      dailyHireUnit: 'LUMPSUM',
      redeliveryPortRegion: 'Singapore-Japan range',
      expiredTime: Date.now() + DAY,
      subjectDueTime: Date.now() + 2 * DAY,
      commission: '1500',
      commissionType: 'USD',
      lastCargo: 'Naphtha',
    },
  ],
]

test('an invited owner who comes from a list of enquiries can decline', async () => {
  const cargo = newCargo(VOYAGE)
  const store = new MakeOffer()
  await store.page.load(cargo.id)
  expect(store.isInvited).toBe(false)
  expect(store.page.data?.enquiry.cargoName).toBe('Wheat')
  offerOf(cargo, userNamed('both').companyId ?? '')
  await store.page.reload()
  expect([store.isInvited, store.canOffer]).toEqual([true, true])
})

test('an owner hears nothing of it where the market does not show a private cargo', async () => {
  const cargo = newCargo(VOYAGE)
  Toast.clear()
  makeTrouble(paths.getCargoDetails, { status: 500, times: 1 })
  const store = new MakeOffer()
  await store.page.load(cargo.id)
  expect([store.canOffer, Toast.text]).toEqual([true, ''])
})

test('an invitation opens without a search through all offers that its owner has made', async () => {
  const cargo = newCargo(VOYAGE)
  const { vesselId, vesselName } = vessel
  const { id } = offerOf(cargo, userNamed('both').companyId ?? '', { vesselId, vesselName })
  const search = jest.spyOn(OfferApi, 'findQuotation')
  const store = new MakeOffer()
  await store.page.load(cargo.id, id)
  expect([store.isInvited, store.canOffer]).toEqual([true, true])
  expect(search).not.toHaveBeenCalled()
  // The vessel that it asks for stays, whether the next way here knows that or not.
  await store.page.load(cargo.id)
  expect(store.form).toMatchObject({ vesselId, vesselName })
})

test.each(cases)('%s: all comes back as it went out', async (_, terms, typed) => {
  const cargo = newCargo(terms)
  const first = new MakeOffer()
  await first.page.load(cargo.id)
  first.setVessel(vessel)
  first.set(typed)
  const sent = await OfferApi.makeOrUpdateOffer(first.form)
  expect(isDone(sent)).toBe(true)

  const second = new MakeOffer()
  await second.page.load(cargo.id, offerFor(cargo))
  const { port, ...draft } = second.draft
  expect(draft).toMatchObject({ ...typed, vesselName: 'CALM MERIDIAN' })
  expect(port?.portName).toBe(first.draft.port?.portName)
  // And nothing changes on the way back.
  expect(second.form).toEqual({ ...first.form, offerId: offerFor(cargo) })

  // Nor is it sent twice, or told to have changed, where a lost answer leaves only the record to ask.
  memory.isThere = false
  makeTrouble(paths.makeOrUpdateOffer, { lost: true, times: 1 })
  second.set({ ownerOption: '5' })
  await second.send()
  const asked = when(() => alerts.open.length > 0).then(() => 'the owner is asked')
  expect(await Promise.race([second.send(), asked])).toBeUndefined()
  expect(bidsOf(cargo)[0]?.history.map(({ step }) => step)).toEqual(['send', 'offer', 'requote'])
  expect(Toast.text).toBe('Sent Successfully')
  memory.isThere = true
})

test.each([
  ['the own offer has come', true, false],
  ['it has come, in place of one that was withdrawn', true, true],
  ['a colleague has made another one', false, false],
])('for a cargo of the market, after a lost answer: %s', async (_, hasCome, isAnew) => {
  memory.isThere = false
  const cargo = newCargo(VOYAGE)
  const offer = new MakeOffer()
  await offer.page.load(cargo.id)
  offer.setVessel(vessel)
  offer.set({ freight: '38.5', demurrage: '18000' })
  if (isAnew) {
    await OfferApi.makeOrUpdateOffer({ ...offer.form, freight: '40' })
    await OfferApi.soWithdrawOffer(offerFor(cargo))
    await offer.page.load(cargo.id, offerFor(cargo))
  }
  makeTrouble(paths.makeOrUpdateOffer, { ...(hasCome ? { lost: true } : { cut: true }), times: 1 })
  await offer.send()
  if (!hasCome) await OfferApi.makeOrUpdateOffer({ ...offer.form, freight: '41' })
  const asked = when(() => alerts.open.length > 0).then(() => 'asked')
  expect(await Promise.race([offer.send(), asked])).toBe(hasCome ? undefined : 'asked')
  expect(
    bidsOf(cargo)
      .at(-1)
      ?.history.map(({ step }) => step),
  ).toEqual(['send', 'offer'])
  alerts.closeAll()
  memory.isThere = true
})

test('an offer that was withdrawn is not revised in place of the one that holds', async () => {
  const cargo = newCargo(VOYAGE)
  const store = new MakeOffer()
  await store.page.load(cargo.id)
  store.setVessel(vessel)
  store.set({ freight: '38.5', demurrage: '18000' })
  await OfferApi.makeOrUpdateOffer(store.form)
  const withdrawn = offerFor(cargo)
  await OfferApi.soWithdrawOffer(withdrawn)
  await OfferApi.makeOrUpdateOffer(store.form)
  const holding = offerFor(cargo)
  await OfferApi.makeOrUpdateOffer({ ...store.form, offerId: holding, freight: '40' })
  await store.page.load(cargo.id, holding)
  store.setPrice('38.5')
  // The orders may leave it out.
  jest.spyOn(OfferApi, 'findMyOrder').mockResolvedValueOnce({ errorCode: 0 })
  await store.page.load(cargo.id, withdrawn)
  expect([store.canOffer, store.objection]).toEqual([false, 'have_made_offer'])
  // Nor does a look at it change what is typed for the other.
  await store.page.load(cargo.id, holding)
  expect(store.price.amount).toBe('38.5')
})

test('an offer is not revised beside another cargo, whichever a link names', async () => {
  const [cargo, other] = [newCargo(VOYAGE), newCargo(VOYAGE)]
  const { id } = offerOf(cargo, userNamed('both').companyId ?? '')
  const store = new MakeOffer()
  await store.page.load(other.id, id)
  expect(store.page.isError).toBe(true)
  await store.page.load(cargo.id, id)
  expect(store.page.data?.offer?.offerId).toBe(id)
})

test('the forms of two tasks are two, also where neither names an offer', () => {
  const idOf = (enquiryId: string) => {
    const [name, params] = taskLink({ subType: 'VC Offered', enquiryId })
    return routeIds[name]?.({ params })
  }
  expect([idOf('5'), idOf('6')]).toEqual(['5', '6'])
})

test('whoever comes from a list reads where the cargo goes now', async () => {
  const cargo = newCargo(VOYAGE)
  const { data: row } = await CargoApi.getCargoDetails(cargo.id)
  take(userNamed('cargoOwner'), cargo, 'edit', { dischargingPort: placeAt('CNSHA') })
  // It need not say that.
  const { enquiryId = '', vesselType = '' } = row ?? {}
  const data = { enquiryId, enquiryNo: '', vesselType, charteringType: 'VC' as const }
  jest.spyOn(CargoApi, 'getEnquiryById').mockResolvedValueOnce({ errorCode: 0, data })
  const store = new MakeOffer()
  await store.page.load(cargo.id, undefined, row)
  expect(store.page.data?.enquiry.dischargingPort?.portName).toBe('Shanghai')
})

test('the one unit that a server names for laytimes holds for loading and discharging', () => {
  const offer = {
    loadRateType: 'loadLayTime',
    loadLayTime: '3',
    loadLayTimeUnit: 'Days',
    dischargeLayTime: '4',
  }
  expect(draftOf(offer as CharterOffer).dischargeLayTimeUnit).toBe('Days')
})

test('whoever withdrew an offer and made another one is not led in a circle', async () => {
  const cargo = newCargo(VOYAGE)
  const store = new MakeOffer()
  await store.page.load(cargo.id)
  store.setVessel(vessel)
  await OfferApi.makeOrUpdateOffer(store.form)
  const withdrawn = offerFor(cargo)
  await OfferApi.soWithdrawOffer(withdrawn)
  await OfferApi.makeOrUpdateOffer(store.form)
  await renderScreens({ Home: undefined, MakeOfferScreen, QuotationManagementScreen: undefined })
  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId: withdrawn, backToQuotationManagement: true })
  await screen.findByText(/already made an offer/)
  await press('Back')
  await waitFor(() => expect(route()).toBe('QuotationManagementScreen'))
  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId: withdrawn })
  await press('Open Quotation Management')
  await waitFor(() => expect(route()).toBe('QuotationManagementScreen'))
  // The page that sent its owner to that list is the one in which the offer is changed.
  await open('Home')
  await open('MakeOfferScreen', { enquiryId: cargo.id })
  await press('Open Quotation Management')
  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId: offerFor(cargo) })
  await screen.findByRole('button', { name: 'Update' })
  // Also where a notice names it while that page is in front.
  await open('Home')
  await open('MakeOfferScreen', { enquiryId: cargo.id })
  await screen.findByText(/already made an offer/)
  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId: offerFor(cargo) })
  await screen.findByRole('button', { name: 'Update' })
})

test('half an offer is found again, whether the next way to its cargo knows the invitation or not', async () => {
  const cargo = newCargo(VOYAGE)
  const { companyId = '' } = userNamed('both')
  const withdrawn = offerOf(cargo, companyId)
  withdrawn.status = 'C'
  const { id: offerId } = offerOf(cargo, companyId)
  await renderScreens({ Home: undefined, MakeOfferScreen, QuotationManagementScreen: undefined })
  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId: withdrawn.id })
  await type('Freight', '38.50')
  for (const known of [{ offerId }, {}]) {
    await open('QuotationManagementScreen')
    await open('MakeOfferScreen', { enquiryId: cargo.id, ...known })
    await screen.findByRole('button', { name: 'Not Interested' })
    expect(screen.getByLabelText('Freight').props.value).toBe('38.50')
  }
})

test('half of another offer outlives the application, whether the next way knows the one that was withdrawn or not', async () => {
  const cargo = newCargo(VOYAGE)
  const store = new MakeOffer()
  await store.page.load(cargo.id)
  store.setVessel(vessel)
  store.set({ freight: '40', demurrage: '18000' })
  await OfferApi.makeOrUpdateOffer(store.form)
  const offerId = offerFor(cargo)
  await OfferApi.soWithdrawOffer(offerId)
  const screens = { Home: undefined, MakeOfferScreen }
  await renderScreens(screens)
  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId })
  await type('Freight', '38.50')
  await restart(screens)
  await open('MakeOfferScreen', { enquiryId: cargo.id })
  expect(await screen.findByDisplayValue('38.50')).toBeTruthy()
  expect(screen.getByDisplayValue('18,000')).toBeTruthy()
})

test('half a revision waits until the offer that holds is known, and makes way for a newer one', async () => {
  const cargo = newCargo(VOYAGE)
  const store = new MakeOffer()
  await store.page.load(cargo.id)
  store.setVessel(vessel)
  store.set({ freight: '40', demurrage: '18000' })
  await OfferApi.makeOrUpdateOffer(store.form)
  const offerId = offerFor(cargo)
  const screens = { Home: undefined, MakeOfferScreen }
  await renderScreens(screens)
  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId })
  await type('Freight', '38.50')
  await restart(screens)
  await OfferApi.makeOrUpdateOffer({ ...store.form, offerId, freight: '45.00' })
  await open('MakeOfferScreen', { enquiryId: cargo.id })
  await screen.findByText(/already made an offer/)
  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId })
  await screen.findByRole('button', { name: 'Update' })
  expect(screen.getByLabelText('Freight').props.value).toBe('45.00')
})

test('a paper that is taken away goes for good, and the others stay', async () => {
  const cargo = newCargo(VOYAGE)
  const store = new MakeOffer()
  await store.page.load(cargo.id)
  store.setVessel(vessel)
  const papers = ['Q88.pdf', 'Plan.pdf'].map((name) => ({
    name,
    uri: name,
    remoteUri: `stored/${name}`,
    type: 'application/pdf',
    isUploading: false,
  }))
  runInAction(() => store.files.documents.push(...papers))
  await OfferApi.makeOrUpdateOffer(store.form)

  const read = async () => {
    const revised = new MakeOffer()
    await revised.page.load(cargo.id, offerFor(cargo))
    return revised
  }
  const revised = await read()
  revised.files.removeDocument(0)
  expect(revised.form.documents).toMatchObject([
    { documentName: 'Q88.pdf', fileType: 'application/pdf', deleted: 1 },
    { deleted: 0 },
  ])
  await OfferApi.makeOrUpdateOffer(revised.form)
  const again = await read()
  expect(again.files.documentCount).toBe(1)
  expect(again.form.documents).toMatchObject([{ deleted: 1 }, { documentName: 'Plan.pdf', deleted: 0 }])
})

test('what a colleague has offered meanwhile is read first, and stays where nothing else was typed', async () => {
  const cargo = newCargo(VOYAGE)
  const first = new MakeOffer()
  await first.page.load(cargo.id)
  first.setVessel(vessel)
  first.set({ freight: '38.50', demurrage: '18000' })
  await OfferApi.makeOrUpdateOffer(first.form)
  const offerId = offerFor(cargo)
  await renderScreens({ Home: undefined, MakeOfferScreen, SendingEnquirySuccessScreen })
  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId })
  await type('Demurrage', '17500')
  await OfferApi.makeOrUpdateOffer({ ...first.form, offerId, freight: '45.00' })
  await press('Update')
  expect(await screen.findByDisplayValue('45.00')).toBeTruthy()
  const [offer] = bidsOf(cargo) as Offer[]
  expect(offer?.details.demurrage).toBe('18000')
  await press('Update')
  await waitFor(() => expect(offer?.details).toMatchObject({ freight: '45.00', demurrage: '17500' }))
})

test('a price that was typed keeps its unit, whatever a colleague has offered meanwhile', async () => {
  const cargo = newCargo(VOYAGE)
  const first = new MakeOffer()
  await first.page.load(cargo.id)
  first.setVessel(vessel)
  first.set({ freight: '38.50', demurrage: '18000' })
  await OfferApi.makeOrUpdateOffer(first.form)
  const offerId = offerFor(cargo)
  const revised = new MakeOffer()
  await revised.page.load(cargo.id, offerId)
  revised.setPrice('37')
  const lumpsum = { freight: '900000', freightType: 'LUMPSUM', demurrage: '17000' }
  await OfferApi.makeOrUpdateOffer({ ...first.form, offerId, ...lumpsum })
  await revised.page.reload()
  expect(revised.draft).toMatchObject({ freight: '37', freightType: 'PER_MT', demurrage: '17000' })
})

test('an end that its owner takes back is gone from the quotation, also where a list had it', async () => {
  const cargo = newCargo(VOYAGE)
  const store = new MakeOffer()
  await store.page.load(cargo.id)
  store.setVessel(vessel)
  store.set({ expiredTime: Date.now() + DAY })
  await OfferApi.makeOrUpdateOffer(store.form)
  const offerId = offerFor(cargo)
  const { data: row } = await OfferApi.findQuotation(offerId)
  const read = async () => (await OfferApi.getQuotation({ offerId, enquiryId: cargo.id, row })).data
  expect((await read())?.expiredTime).toBe(store.draft.expiredTime)
  await OfferApi.makeOrUpdateOffer({ ...store.form, offerId, expiredTime: '' })
  expect((await read())?.expiredTime).toBeUndefined()
})

test('an owner offers what was asked for, and reads what has changed before offering anew', async () => {
  const cargo = newCargo(VOYAGE)
  const offers = () => bidsOf(cargo) as Offer[]
  const screens = {
    Home: undefined,
    MeBuyOrSellOrderScreen: undefined,
    MakeOfferScreen,
    SendingEnquirySuccessScreen,
  }
  await renderScreens(screens)
  await open('MakeOfferScreen', { enquiryId: cargo.id })
  await press('Submit')
  expect(await screen.findAllByText('Please select a vessel first')).toBeTruthy()
  await press(/Vessel Name/)
  fireEvent.press((await screen.findAllByRole('radio'))[0] as never)
  await type('Freight', '38.50')
  await type('Demurrage', '18,000.75')
  await restart(screens)
  await open('MeBuyOrSellOrderScreen')
  await open('MakeOfferScreen', { enquiryId: cargo.id })
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const asAsked = { cargoQuantity: '55000', loadRate: '8000', loadRateUnit: 'MT/SHINC', ...laycan }
  expect(offers().map(({ details }) => details)).toMatchObject([
    { freight: '38.50', demurrage: '18000.75', ...asAsked },
  ])

  await open('MakeOfferScreen', { enquiryId: cargo.id, offerId: offers()[0]?.id })
  expect((await screen.findByLabelText('Freight')).props.value).toBe('38.50')
  await type('Freight', '37')
  take(userNamed('cargoOwner'), cargo, 'edit', { volume: '50000' })
  await press('Update')
  expect(await screen.findByText(/50,000 MT/)).toBeTruthy()
  expect(offers()[0]?.details.freight).toBeUndefined()
  await press('Submit')
  await waitFor(() => expect(offers()[0]?.details.freight).toBe('37'))
  await press('Back to My Orders')
  await waitFor(() => expect(route()).toBe('MeBuyOrSellOrderScreen'))
})

test('what an owner says in words goes out whole, and stands in the own quotation beside the vessel', async () => {
  const cargo = newCargo(VOYAGE)
  const screens = { MakeOfferScreen, SendingEnquirySuccessScreen, QuotationDetailsScreen }
  await renderScreens({ Home: undefined, ...screens })
  await open('MakeOfferScreen', { enquiryId: cargo.id })
  await press(/Vessel Name/)
  fireEvent.press((await screen.findAllByRole('radio'))[0] as never)
  await press(/^Freight, /)
  fireEvent.press(await screen.findByText('Formula'))
  const formula = 'BCI 5TC average of the seven days before the laycan less 5 %'
  const commission = '2.5 + 1.25 address'
  await type('Freight', formula)
  await type('Demurrage', '18000')
  fireEvent.press((await screen.findAllByText('See more')).at(-1) as never)
  await type('Commission', commission)
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect((bidsOf(cargo) as Offer[])[0]?.details).toMatchObject({ freight: formula, commission })
  await open('QuotationDetailsScreen', { enquiryId: cargo.id, offerId: offerFor(cargo) })
  for (const text of [`${formula} Formula`, commission, /^ETA/, /^Vessel Age/, /^Enquiry Date/])
    expect(await screen.findByText(text)).toBeTruthy()
})

test('what the owner notes of a vessel begins with the chosen one, and stays out of the offer', async () => {
  const store = new MakeOffer()
  const cargo = newCargo({ ...HIRE, capacity: '900' })
  await store.page.load(cargo.id, offerOf(cargo, userNamed('both').companyId ?? '').id)
  expect(store.particulars.capacity).toBe('')
  store.setParticulars({ capacity: '1', country: 'JP' })
  const { form } = store
  store.setVessel({ ...vessel, dwt: 57300, buildYear: new Date().getFullYear() - 12 })
  expect(store.particulars).toMatchObject({ capacity: '57300', country: '', age: 'YEARS_10_15' })
  expect(Object.keys(store.form)).toEqual(Object.keys(form))
})

test('a new validity goes out, too, after a try whose answer was lost', async () => {
  const cargo = newCargo(VOYAGE)
  const first = new MakeOffer()
  await first.page.load(cargo.id)
  first.setVessel(vessel)
  first.set({ freight: '38.50', demurrage: '18000' })
  await OfferApi.makeOrUpdateOffer(first.form)
  const { form, offer, post } = new CharterOfferForm(cargo.id, offerFor(cargo))
  await offer.load(offerFor(cargo))
  const holdFor = (days: number) => {
    const end = new Date(Date.now() + days * DAY).toISOString()
    form.set('ovDate', end)
    form.set('ovDateWithTz', end)
  }
  form.set('laytime', '96')
  form.set('agree', true)
  makeTrouble(shared.editSendOffer, { lost: true, times: 1 })
  holdFor(1)
  await post()
  holdFor(2)
  await post()
  expect(bidsOf(cargo)[0]?.history.map(({ step }) => step)).toEqual(['send', 'offer', 'requote', 'requote'])
})

test.each([
  ['laycan', VOYAGE, { freight: '38.50', demurrage: '18000', laycanFrom: Date.now() - 5 * DAY }],
  ['deliveryLaycan', HIRE, { dailyHire: '14250' }],
  ['subjectDueTime', HIRE, { dailyHire: '14250' }],
] as const)('an offer whose %s has passed while it waited needs another one', async (at, terms, typed) => {
  const store = new MakeOffer()
  await store.page.load(newCargo(terms).id)
  store.setVessel(vessel)
  store.set(typed)
  expect(store.check.passes()).toBe(true)
  const past = Date.now() - 2 * DAY
  store.set({ [at === 'laycan' ? 'laycanTo' : at]: past })
  expect(store.check.passes()).toBe(false)
  expect(store.check.told?.at).toBe(at)
})

test('whoever offers anew after a deal has lapsed reads what is asked for now', async () => {
  const cargo = newCargo(VOYAGE)
  const store = new MakeOffer()
  await store.page.load(cargo.id)
  store.setVessel(vessel)
  store.set({ laycanFrom: Date.now() + 30 * DAY, laycanTo: Date.now() + 34 * DAY })
  await OfferApi.makeOrUpdateOffer(store.form)
  const offer = bidsOf(cargo).at(-1) as Offer
  apply(offer, 'accept')
  apply(offer, 'cancel')
  cargo.status = 'O'
  await store.page.load(cargo.id, offer.id)
  const { enquiry } = store.page.data ?? {}
  expect(enquiry && laycanOf(enquiry)).toBe(laycanOf(laycan))
})

test('a half-revised quotation outlives the application, and its terms are agreed to anew', async () => {
  const cargo = newCargo(VOYAGE)
  const first = new MakeOffer()
  await first.page.load(cargo.id)
  first.setVessel(vessel)
  first.set({ freight: '38.50', demurrage: '18000' })
  await OfferApi.makeOrUpdateOffer(first.form)
  const screens = { Home: undefined, EditSendOfferScreen }
  const show = () => open('EditSendOfferScreen', { rfqId: cargo.id, quotationId: offerFor(cargo) })
  await renderScreens(screens)
  await show()
  await type('Laytime', '96')
  await fireEvent.press(await screen.findByRole('checkbox', { name: /agree/i }))
  await restart(screens)
  await show()
  expect(await screen.findByDisplayValue('96')).toBeTruthy()
  expect(screen.getByDisplayValue('18,000')).toBeTruthy()
  expect(screen.getByRole('checkbox', { name: /agree/i })).not.toBeChecked()
})

test('an offer that is revised keeps all that was said of it', async () => {
  const vessel = { otherId: '777', vesselId: '12', vesselName: 'CALM MERIDIAN', nameOfShip: 'Calm Meridian' }
  const days = { laycan: '2036-05-01', laycanEnd: '2036-05-09', ovDateWithTz: '2036-04-30T10:00:00' }
  const details = { ...vessel, ...days, demurrage: '100', laytime: '72' }
  jest
    .spyOn(REVIZERodirad, 'getQuotationToEditOfferByQuotationId')
    .mockResolvedValue({ errorCode: 0, data: { status: 'Q', details } })
  const send = jest.spyOn(REVIZERodirad, 'editSendOffer').mockResolvedValue({ errorCode: 0 })
  const sent = new CharterOfferForm('1', '2')
  await sent.offer.load('2')
  sent.form.set('laytime', '96')
  sent.form.set('agree', true)
  await sent.post()
  expect(send.mock.calls[0]?.[2]).toMatchObject({ ...vessel, laytime: '96' })
  // Nobody has told or written it, and the offer may have one.
  expect(send.mock.calls[0]?.[2]).not.toHaveProperty('priceIndicationFreeText')
})
