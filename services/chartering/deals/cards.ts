import { type Context, Hono } from 'hono'
import { paths } from '@/chartering/endpoints'
import type { PlaceOfCall } from '@/chartering/records'
import { MessageTemplate } from '@/chat/ChatConstants'
import type { CardPort, ChatCard } from '@/chat/records'
import { dealCard } from '../../market/chats'
import { findDeal } from '../../market/deals'
import { done, route } from '../../reply'
import { fleet } from '../fleet'
import { priceOf } from '../offers/prices'
import type { Cargo, CargoDetails, Offer } from '../records'
import { cargoOf } from '../steps'

// Nothing on them names who has posted the record: both sides of a chat read them.

const day = (time: number) =>
  new Date(time).toLocaleDateString('en-GB', { day: 'numeric', month: 'short', year: 'numeric' })

const portOf = ({ portName = '', countryCode2d: code2d }: PlaceOfCall): CardPort => ({ portName, code2d })

const routeOf = ({ loadingPort, dischargingPort, deliveryPort }: CargoDetails) => ({
  ports: [loadingPort, dischargingPort, deliveryPort].flatMap((port) => (port?.portName ? portOf(port) : [])),
})

function quantityOf({ volume, volumeFrom, volumeTo, volumeUnit = 'MT' }: CargoDetails) {
  const sizes = [volumeFrom || volume, volumeTo]
    .filter(Boolean)
    .map((size) => Number(size).toLocaleString('en'))
  return sizes.length ? `${sizes.join(' - ')} ${volumeUnit}` : undefined
}

export function cargoCard({ no, details }: Cargo): ChatCard {
  const { charteringType, anonymous, shipType, vesselType, laycanFrom, laycanTo } = details
  const cargoName = anonymous ? undefined : details.cargoName
  const what = charteringType === 'TC' ? [shipType || vesselType] : [cargoName]
  const days = [laycanFrom, laycanTo].flatMap((time) => (time ? day(time) : []))
  return {
    title: { text: `${charteringType === 'TC' ? 'Time charter' : 'Cargo'} ${no}` },
    subTitle: routeOf(details),
    content: [
      [
        charteringType === 'TC' ? 'Vessel' : 'Cargo',
        [...what, quantityOf(details)].filter(Boolean).join(', '),
      ],
      ['Laycan', days.join(' - ')],
    ],
  }
}

export function offerCard(offer: Offer): ChatCard {
  const { details } = cargoOf(offer)
  const { vesselName, demurrage } = offer.details
  const isTC = details.charteringType === 'TC'
  return {
    title: { text: `Charter offer ${offer.no}` },
    subTitle: routeOf(details),
    content: [
      ['Vessel', vesselName],
      [isTC ? 'Daily hire' : 'Freight', priceOf(offer.details)],
      ...(demurrage ? [['Demurrage', `USD ${demurrage} a day`] as [string, string]] : []),
    ],
  }
}

function vesselCard(id: string): ChatCard | undefined {
  const entry = fleet.find((one) => one.id === id && one.isOnMarket)
  if (!entry) return undefined
  const { vessel, isAnonymous, openPort, openDate } = entry
  const { ship_type, deadweight, name_of_ship } = vessel
  const size = `${deadweight.toLocaleString('en')} t deadweight`
  return {
    title: { text: 'Open vessel' },
    subTitle: { text: [isAnonymous ? ship_type : name_of_ship, size].join(', ') },
    content: [
      ['Open at', openPort.name],
      ['From', day(openDate)],
    ],
  }
}

/** Everybody may ask about a cargo that is on the market; an offer is for its two sides. */
function cardFor(c: Context, code: string, id: string) {
  if (code === MessageTemplate.Chartering.VESSEL) return vesselCard(id)
  const cargo = findDeal<CargoDetails>(id)
  return cargo?.kind === 'chartering.cargo' ? cargoCard(cargo) : dealCard(c, code, id)
}

const { CARGO, VESSEL, ORDER } = MessageTemplate.Chartering

/** What chats show of a cargo, an offer and a vessel. */
export const cards = new Hono()

for (const [name, code] of [
  [paths.charteringEnquiryTemplateMessage, CARGO],
  [paths.charteringVesselTemplateMessage, VESSEL],
  [paths.charteringOfferTemplateMessage, ORDER],
] as const)
  cards.on(...route(name), (c) => {
    const id = c.req.query('id') ?? ''
    const card = cardFor(c, code, id)
    return done(c, { data: card ? { ...card, code, id } : null })
  })
