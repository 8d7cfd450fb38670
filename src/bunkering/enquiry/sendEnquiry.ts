import dayjs from 'dayjs'
import { DATE_WITH_T, momentOfDay } from '@/common/dates'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { BunkerEnquiryApi, type SentEnquiry } from '../BunkerEnquiryApi'
import type { EnquiryForm } from '../records'
import type { SendingBunkeringEnquiryStore } from './SendingBunkeringEnquiryStore'

const FROM = { platform: 'MOBILE', channel: 'HRB' } as const

/** A day, with the time zone and without fractions of a second. */
const dateOf = (day?: Date) => (day ? dayjs(momentOfDay(day)).format() : '')

/** What only the shared form asks for. A change replaces all of the enquiry, so that it goes back as it came. */
const notAsked = (form?: EnquiryForm): Partial<EnquiryForm> => ({
  paymentMethod: form?.paymentMethod,
  paymentMethodLabel: form?.paymentMethodLabel,
  paymentMethodDesc: form?.paymentMethodDesc,
  creditLineDays: form?.creditLineDays,
  attachment: form?.attachment,
})

/** The enquiry as it is sent. Hours that were chosen count from now. */
export function getForm(store: SendingBunkeringEnquiryStore): SentEnquiry {
  const { port, vessel, contact, enquiry } = store
  const changed = enquiry.data
  const suppliers = store.suppliers.checkedSuppliers.map(({ id, name, logoUrl }) => ({ id, name, logoUrl }))
  return {
    ...(changed && { id: changed.rfqId || changed.id }),
    details: {
      ...notAsked(changed?.details),
      createRfq: ['rfqTerm'],
      category: 'BU',
      subCategory: 'BUBUS',
      hideOwner: false,
      productList: store.productList.filter(({ maxQty }) => maxQty !== '').map((row) => ({ ...row })),
      vesselId: vessel?.vesselId,
      vesselName: vessel?.vesselName,
      mmsi: vessel?.mmsi,
      imo: vessel?.imo,
      optPort: port.portId,
      optPortName: port.display,
      eta: dateOf(store.eta),
      etd: dateOf(store.etd),
      ovDateWithTz: dayjs.utc(store.endsAt).format(DATE_WITH_T),
      matchedSuppliers: changed ? changed.details?.matchedSuppliers : suppliers,
      remarks: store.remarks,
      sendToInvited: false,
      sentToPublic: true,
      ...contact.record,
      anonymous: store.anonymous,
    },
    ...FROM,
  }
}

/** Sends an enquiry, or its changes: a user's under the user's name, a guest's under that of the phone. */
export function sendEnquiry(store: SendingBunkeringEnquiryStore, rfqContent: SentEnquiry) {
  if (currentUser.isLogin) return BunkerEnquiryApi.sendOrUpdateBunkeringEnquiry(rfqContent)
  const { contact, enquiry } = store
  const guest = { ...contact.record, category: 'BU', rfqContent, deviceId: getUniqueID(), ...FROM } as const
  return enquiry.data
    ? BunkerEnquiryApi.visitorModifyRFQ({ ...guest, id: enquiry.data.visitorRfqId })
    : BunkerEnquiryApi.createVisitorRFQ(guest)
}
