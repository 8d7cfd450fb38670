/*
 * Answers which card a chat shows for a business record, from a table of ready cards keyed by
 * template code. The cards are built once, when the module loads, and cardOf puts the code and id
 * asked for on a copy.
 */
import { MessageTemplate } from '@/chat/ChatConstants'
import type { ChatCard } from '@/chat/records'
import { sceneOf } from '../pictures'

const withPicture = (title: string, text: string, content: ChatCard['content']): ChatCard => ({
  title: { text: title },
  subTitle: { text },
  image: sceneOf(title, 300, 300),
  content,
})

/** What the businesses put on the cards of their records, whichever record is asked for. */
const CARDS: Record<string, ChatCard> = {
  [MessageTemplate.Supply.RFQ]: withPicture('Request for quotation', 'Deck stores, 42 items', [
    ['Port', 'Singapore'],
  ]),
  [MessageTemplate.Supply.ORDER]: withPicture('Order', 'Deck stores, 42 items', [['Total', '18,420.00 USD']]),
  [MessageTemplate.SNP.ENQUIRY]: withPicture('Purchase enquiry', 'Supramax, built after 2010', [
    ['Budget', '17.5 million USD'],
  ]),
  [MessageTemplate.SNP.VESSEL]: withPicture('Handysize bulk carrier', '11.9 million USD', [
    ['Built', '2012'],
  ]),
  [MessageTemplate.MarineService.MARINESERVICE]: withPicture('Marine service', 'Hull cleaning at anchorage', [
    ['Port', 'Singapore'],
  ]),
  [MessageTemplate.PA.ENQUIRY]: withPicture('Port agency enquiry', 'Port Klang, discharge', [
    ['Vessel', 'Lantern Grace'],
  ]),
  [MessageTemplate.BU.ENQUIRY]: withPicture('Bunker enquiry', 'Rotterdam, 650 t VLSFO', [
    ['Vessel', 'Lantern Grace'],
  ]),
}

/**
 * An empty id gives null before the table is looked at. The copy is shallow: code and id stay off
 * the shared entry, but title, subTitle and content are the same objects for each caller, so
 * nobody may change them.
 */
export const cardOf = (code: string, id: string): ChatCard | null =>
  id && CARDS[code] ? { ...CARDS[code], code, id } : null
