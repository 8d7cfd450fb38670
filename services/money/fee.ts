import { Big } from 'big.js'
import { onReset } from '../records/lists'

const none = { share: 0, isInTotal: true, isCut: false }

/** What the operator takes for each payment, as a share of its price. Some of his totals hold it, and others do not. Some cut it to the cent. */
export const serviceFee = { ...none }
onReset(() => Object.assign(serviceFee, none))

export const feeOn = (cents: number) =>
  new Big(cents)
    .times(serviceFee.share)
    .round(0, serviceFee.isCut ? Big.roundDown : Big.roundHalfUp)
    .toNumber()
