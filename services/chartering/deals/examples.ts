/*
 * Supplies ready answers for the steps of a charter deal, keyed by step name, so that a deal can
 * be played without anybody typing. An offer is built around the cargo it answers: the vessel is
 * picked to suit it, and ports, laycan and quantity are copied from it, while prices and rates are
 * fixed. The answers for recap, lift and deliver do not look at the deal.
 */
import type { DealDocument, OfferForm } from '@/chartering/records'
import { commissionTypes } from '@/core/settings/codes'
import { fileAddress } from '../../files'
import type { Kind } from '../../market/kinds'
import { DAY, HOUR } from '../../market/times'
import type { Offer, OfferDetails } from '../records'
import { cargoOf } from '../steps'
import { vesselFor } from './vesselFor'

/**
 * Rounds up, so a deadline never falls short of the span asked for: 10:20 UTC gives 11:00, and
 * 11:00 stays.
 */
const atHour = (time: number) => Math.ceil(time / HOUR) * HOUR

const paper = (name: string): DealDocument => ({
  id: name,
  documentName: `${name}.pdf`,
  documentUrl: fileAddress(`chartering/${name}.pdf`),
  fileType: 'PDF',
  deleted: 0,
})

/** What an owner offers when nobody types it. */
function offer(bid: Offer): Partial<OfferForm> {
  const { charteringType, volume, volumeUnit, deliveryPort, laycanFrom, laycanTo } = cargoOf(bid).details
  // Only 'TC' gets hire terms, any other type gets freight terms. A hire takes just the start of
  // the laycan, and a cargo without a delivery port leaves portId and portName undefined.
  const terms: Partial<OfferForm> =
    charteringType === 'TC'
      ? {
          dailyHire: '14250',
          dailyHireUnit: 'USD_DAY',
          deliveryLaycan: laycanFrom,
          portId: deliveryPort?.portId,
          portName: deliveryPort?.portName,
          redeliveryPortRegion: 'Far East',
        }
      : {
          freight: '38.50',
          freightType: 'PER_MT',
          demurrage: '18000',
          laycanFrom,
          laycanTo,
          cargoQuantity: volume,
          cargoQuantityUnit: volumeUnit,
          cargoQuantityRate: '5',
          loadRateType: 'loadRate',
          loadRate: '8000',
          loadRateUnit: 'MT/SHINC',
          dischargeRate: '10000',
          dischargeRateUnit: 'MT/SHINC',
        }
  return {
    ...vesselFor(bid, cargoOf(bid)?.details),
    ...terms,
    commission: '2.5',
    commissionType: commissionTypes.percent,
    remarks: 'Free in and out, stowed and trimmed.',
    // Played a moment later, they are the same.
    expiredTime: atHour(Date.now() + 3 * DAY),
    subjectDueTime: atHour(Date.now() + 5 * DAY),
    documents: [],
  }
}

/**
 * A requote repeats the terms of the offer with both deadlines counted anew. A vessel that the
 * offer already names is kept by vesselFor.
 */
export const examples: Kind<OfferDetails>['examples'] = {
  offer,
  requote: offer,
  recap: () => ({
    expireTime: atHour(Date.now() + 2 * DAY),
    recapDocuments: [paper('Recap')],
    q88Documents: [],
    otherDocuments: [paper('Vessel particulars')],
  }),
  lift: () => ({ remarks: 'All subjects lifted.', documents: [paper('Confirmation')] }),
  // The amount is fixed, not worked out from freight and quantity.
  deliver: () => ({
    finalAmount: '2154000.00',
    paymentStatus: 'Paid',
    deliveryDate: atHour(Date.now()),
    documents: [paper('Final freight invoice')],
    remarks: '',
  }),
}
