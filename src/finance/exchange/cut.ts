import { Big, type BigSource } from 'big.js'

/** Digits beyond the wanted ones are dropped, and never rounded: money must not grow when it is exchanged. */
export const cut = (amount: BigSource, decimals = 2) => new Big(amount).toFixed(decimals, Big.roundDown)
