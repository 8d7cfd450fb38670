import { priceRow } from '../priceRow'
import type { EnquiryRow } from './records'

/** What the buyer can pay, as far as that was said. */
export const budgetRow = ({ budgetPriceDisplay }: EnquiryRow) => priceRow('SP_budget', budgetPriceDisplay)
