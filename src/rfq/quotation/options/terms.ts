/*
 * Holds the fixed texts that forms offer: terms to agree to, links to conditions, and lists for
 * payment, delivery and packaging. All of it is built once, when the module loads, and none of it
 * is translated here.
 */
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'

/**
 * HTML, so the descriptions that contain it have to be rendered as such.
 */
const TERMS = `<a href="${SOURCE_URL}/docs/terms/tnc" target="_blank">terms and conditions</a>`

/** What the user agrees to with a form: a sentence with a link. */
const agreement = (name: string, sentence: string, more = '') => [
  { name, description: sentence + TERMS + more },
]

/**
 * Two keys below share this one list, so a change made to it in place would show under both.
 */
const offerTerm = agreement('quotationTerm', 'Sending your offer means you agree with our ')

/**
 * The key is the form, while name is that of the term; the three request forms share rfqTerm and
 * differ only in their sentence.
 */
export const TermConditionList = {
  createRfq: agreement('rfqTerm', 'Posting your RFQ means you agree with our '),
  createRfqCHCVC: agreement('rfqTerm', 'Posting your cargo means you agree with our '),
  createRfqCHCTC: agreement('rfqTerm', 'Posting your tc means you agree with our '),
  createQuotation: offerTerm,
  createQuotationOnlyQuotationTerm: offerTerm,
  acceptOffer: agreement(
    'acceptOfferTerm',
    '*Accepting the offer means you agree with our ',
    '<br/>*Accepting the offer indicates that you officially "Appointed" the vendor as an official provider of the services/products',
  ),
}

const GTC_PAGE = `${SOURCE_URL}/docs/knowus/aboutus`

/**
 * Both entries open the same page.
 */
export const GTCList = [
  { name: 'lastGTC1', label: 'Latest GTC', link: GTC_PAGE },
  { name: 'lastGTC2', label: 'Latest GTC2', link: GTC_PAGE },
]

export const PaymentTermList = [
  'Pay in Cash',
  'Pay in Cheque',
  'Pay in Letter of Credit',
  'Telegraphic Transfer',
]

export const CNFList = [
  'Delivery on board alongside the terminal',
  'Delivery on board in anchorage',
  'Delivery to warehouse',
  'Delivery to agency office',
]

/**
 * Plain texts without codes, so an entry is known only by its exact wording, blanks included.
 */
export const DeliveryPackgeTypeList = [
  'Bags',
  'Cartons',
  'Crates',
  'Pallets / Skids',
  'Pallets / Skids (Fumigated/ 100% plywood)',
  'Rolls ',
  'Wooden Cases',
  'Wooden Cases (Fumigated / 100% plywood)',
  'Bundles / Bales',
  'Express Envelope',
  'Barrels',
  'Drums',
  'Packages',
]
