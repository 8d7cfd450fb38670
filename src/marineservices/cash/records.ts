/** An amount that can be brought to a master, and what that costs. */
export interface CTMAmountChoice {
  cashAmount: number
  /** Some are brought for nothing. */
  flatFee?: number
  currency: string
}
