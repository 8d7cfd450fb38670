import { Role } from '@/core/roles/roles'

/** Titles of the pages of a deal; keys of texts. Charterers and owners have their own words. */
export const OrderManagementDetailsTab = {
  Timeline: 'Timeline',
  RFQ: 'lang_RFQ',
  Quotation: 'lang_Quotation',
  Cargo: 'CH_cargo_name',
  Offer: 'CH_one_offer',
} as const

export type DetailsTab = 'Timeline' | 'RFQ' | 'Quotation'

const CHARTERING = { Timeline: 'Timeline', RFQ: 'Cargo', Quotation: 'Offer' } as const

export const tabTitle = (tab: DetailsTab, role?: string) =>
  OrderManagementDetailsTab[role === Role.Chartering ? CHARTERING[tab] : tab]
