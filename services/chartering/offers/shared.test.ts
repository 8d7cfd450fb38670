import { paths as charteringPaths } from '@/chartering/endpoints'
import type { CharterOffer } from '@/chartering/records'
import { paths } from '@/core/settings/ApiEndpoints'
import { addressOf, type Operation, withIds } from '@/core/settings/operations'
import { signedIn } from '../../../tests/marketCalls'
import { bidsOf, type Deal, dealsOf } from '../../market/deals'
import { DAY, momentOfDay, writeTime } from '../../market/times'
import { portAt } from '../../records/ports'

const at = (operation: Operation, query: Record<string, string> = {}) =>
  `${addressOf(operation)}?${new URLSearchParams(query)}`

const cargoOffer = { role: 'CH', subCategory: 'CHCVC' }
const edited = (id: string, details: Record<string, unknown>) => ({
  id,
  details,
  rfqId: details.rfqId ?? '',
  channel: 'HRB',
  platform: 'MOBILE',
})

test('a cargo and an offer that were written in the shared form are read there as they were changed', async () => {
  const [charterer, owner] = [signedIn('cargoOwner'), signedIn('both')]
  const cargo = {
    category: 'CH',
    subCategory: 'CHCVC',
    cargoName: 'Steel coils',
    cargoType: 'DRY - Heavylifts',
    quantity: 12_000,
    quantitySuffix: 'MT',
    loadingPort: 'Busan',
    sentToPublic: true,
    ovDateWithTz: writeTime(Date.now() + DAY),
  }
  const { data } = await charterer.post(at(paths.createRFQ), { details: cargo })
  await charterer.post(at(paths.modifyRFQ), { id: data.id, details: { ...cargo, quantity: 14_000 } })
  const { data: asked } = await charterer.get(at(paths.RFQ, { rfqId: data.id }))
  expect(JSON.stringify(asked.details)).toMatch(/14,000 MT.*DRY - Heavylifts|DRY - Heavylifts.*14,000 MT/)

  const offer = {
    rfqId: data.id,
    priceIndicationFreeText: '38.50 per tonne',
    laytime: '72 hours',
    demurrage: 18_000,
    createQuotationOnlyQuotationTerm: ['quotationTerm'],
    priceIndication: 0,
    totalQuotationAmount: 0,
    vesselId: '5',
    vesselName: 'Bright Tern',
    laycan: '2031-05-06',
    laycanEnd: '2031-05-09',
    ovDateWithTz: writeTime(Date.now() + DAY),
    agree: true,
  }
  const unknown = await owner.post(at(paths.sendOffer), { ...offer, rfqId: '12' })
  expect(unknown.errMsg).toMatch(/no longer on the market/)
  const { id } = (await owner.post(at(paths.sendOffer), offer)).data
  await owner.post(at(paths.editSendOffer), edited(id, { ...offer, laytime: '60 hours' }))
  const { data: form } = await owner.get(at(paths.getLogisticsByQuotationId, { quotationId: id }))
  expect(form.details).toMatchObject({ priceIndicationFreeText: '38.50 per tonne', laytime: '60 hours' })

  const read = await charterer.get(at(paths.quotation, { quotationId: id, ...cargoOffer }))
  expect(read.data.acceptable).toBe(true)
  expect(JSON.stringify(read.data.details)).toContain('60 hours')
  expect((await charterer.put(at(paths.acceptOffer, { quotationId: id }))).errorCode).toBe(0)
  const late = await owner.post(at(paths.editSendOffer), edited(id, offer))
  expect(late.errMsg).toMatch(/accepted an offer/)

  const role = { role: 'CH', roleType: 'BUYER', status: 'A', offset: '0', limit: '50' }
  const { data: orders } = await charterer.get(at(paths.orderList, role))
  expect(orders).toContainEqual(
    expect.objectContaining({ rfqId: data.id, quotationId: id, orderStatus: 'A' }),
  )
})

test.each([
  {
    type: 'VC',
    terms: {
      freight: '1234.5',
      freightType: 'PER_MT',
      loadRate: '8000',
      loadRateUnit: 'MT/Day',
      loadRateType: 'loadRate',
      cargoQuantity: '30000',
      cargoQuantityUnit: 'MT',
      layTimeOption: 'SHEX,UU',
    },
    says: /8,000 MT\/Day/,
  },
  {
    type: 'TC',
    terms: { dailyHire: '14250.5', dailyHireUnit: 'USD_DAY', redeliveryPortRegion: 'Far East' },
    says: /Far East/,
  },
])(
  'an offer from the owner’s own form says all of it on the shared pages, and loses nothing there: $type',
  async (row) => {
    const [charterer, owner] = [signedIn('cargoOwner'), signedIn('both')]
    const chartering = (operation: Operation, id = '') => addressOf(withIds(operation, id))
    const { id: port } = portAt('BRSSZ')
    const [laycanFrom, laycanTo] = [momentOfDay(Date.now() + 5 * DAY), momentOfDay(Date.now() + 9 * DAY)]
    await charterer.post(chartering(charteringPaths.inviteOfferV3), {
      charteringType: row.type,
      vesselType: 'DRY BULK',
      cargoName: 'Wheat',
      laycanFrom,
      laycanTo,
      loadingPortId: port,
      dischargingPortId: port,
      deliveryPortId: port,
      volume: '30000',
      page: { pageNo: 1, pageSize: 100 },
      matched: [],
    })
    const [cargo] = dealsOf('chartering.cargo') as [Deal]
    const enquiryId = cargo.id
    const documents = [
      {
        id: null,
        documentName: 'Q88.pdf',
        documentUrl: 'https://files/1',
        fileType: 'application/pdf',
        deleted: 0,
        description: null,
        createdDttm: null,
      },
    ]
    const offer = {
      enquiryId,
      offerId: null,
      vesselId: '5',
      vesselName: 'Bright Tern',
      remarks: 'Gearless',
      documents,
      commission: '3.75',
      commissionType: 'PERCENT',
      subjectDueTime: Date.now() + 2 * DAY,
      expiredTime: '',
      shipownerId: '',
      shipownerName: '',
      lastCargo: '',
      ...row.terms,
      ...(row.type === 'VC' ? { demurrage: '18000', laycanFrom, laycanTo } : { deliveryLaycan: laycanFrom }),
    }
    await owner.post(chartering(charteringPaths.makeOrUpdateOffer), offer)
    const offerId = bidsOf(cargo)[0]?.id ?? ''
    const read = async () =>
      (await charterer.get(chartering(charteringPaths.getMyCargoOfferDetails, offerId))).data
    const before = await read()

    const shared = await charterer.get(at(paths.quotation, { quotationId: offerId, ...cargoOffer }))
    for (const said of [row.says, /3.75 %/, /Subjects Due/, /Q88.pdf/])
      expect(JSON.stringify(shared.data.details)).toMatch(said)

    const { data: form } = await owner.get(at(paths.getLogisticsByQuotationId, { quotationId: offerId }))
    const details = { ...form.details, remarks: 'Geared' }
    expect((await owner.post(at(paths.editSendOffer), edited(offerId, details))).errorCode).toBe(0)
    const { subjectDueTime } = offer
    const day = ({ deliveryLaycan, offerLaycanFrom }: CharterOffer) =>
      new Date(deliveryLaycan ?? offerLaycanFrom ?? 0).toDateString()
    const after = await read()
    expect(day(after)).toBe(day(before))
    const { loadRateType } = before
    expect(after).toMatchObject({ ...row.terms, loadRateType, commission: '3.75', subjectDueTime })
    expect(after.offerRemarks).toBe('Geared')
    expect(after.makeOfferDocs).toEqual(before.makeOfferDocs)
  },
)

test('a cargo from the charterer’s own form stays what it is when only its remarks change in the shared one', async () => {
  const charterer = signedIn('cargoOwner')
  const { id: port } = portAt('BRSSZ')
  const cargo = {
    charteringType: 'VC',
    vesselType: 'CHEMICAL',
    cargoName: 'Methanol',
    businessType: 'Comm',
    volume: '12000',
    loadingPortId: port,
    dischargingPortId: port,
    laycanFrom: Date.UTC(2031, 4, 6, 10, 30),
    laycanTo: Date.UTC(2031, 4, 9, 10, 30),
  }
  const lists = { page: { pageNo: 1, pageSize: 100 }, matched: [] }
  await charterer.post(addressOf(charteringPaths.inviteOfferV3), { ...cargo, ...lists })
  const enquiryId = dealsOf('chartering.cargo')[0]?.id ?? ''
  const form = {
    cargoType: 'TANKER - CHEMICAL',
    sector: 'TANKER',
    remarks: 'Heated',
    laycan: '2031-05-06',
    laycanEnd: '2031-05-09',
  }
  const modified = await charterer.post(at(paths.modifyRFQ), { id: enquiryId, details: form })
  expect(modified.errorCode).toBe(0)
  const { loadingPortId, dischargingPortId, ...kept } = cargo
  const { data } = await charterer.get(addressOf(withIds(charteringPaths.getCargoDetails, enquiryId)))
  expect(data).toMatchObject({ ...kept, remark: 'Heated' })
})
