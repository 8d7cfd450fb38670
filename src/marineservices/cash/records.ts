/** An amount that can be brought to a master, and what that costs. */
export interface CTMAmountChoice {
  cashAmount: number
  flatFee: number
  currency: string
}
