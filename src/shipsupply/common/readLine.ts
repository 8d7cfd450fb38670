/** Some servers write discounts as text, and "null" or "0.00" where there is none. */
export const readLine = <Line extends { discount?: number | string }>({ discount, ...line }: Line) => ({
  ...line,
  discount: Number(discount) || undefined,
})
