/*
 * Builds the answer for one vessel's page out of a posting. The ship behind the posting and the
 * listing that buyers see in lists are the base, and detailOf lays surveys, certificates, files,
 * team labels, chat and valuation over them. The language is settled once from the call and handed
 * down as the flag zh. Survey dates are held as days counted from now, so they become times afresh
 * at each call.
 */
import type { Context } from 'hono'
import { BizType } from '@/chat/ChatConstants'
import type { Certificate, SellerChat, Survey, VesselDetail, VesselFile } from '@/shipsales/vessel/records'
import { fileAddress } from '../../files'
import { deskIds, partnerId } from '../../market/chats'
import type { Deal, Side } from '../../market/deals'
import { DAY } from '../../market/times'
import { badgeOf } from '../../pictures'
import { countryOf } from '../../records/countries'
import { ports } from '../../records/ports'
import { nameIn } from '../../reply'
import { inLanguage } from './inLanguage'
import { figure, isChinese, listingOf, sectorOf } from './listing'
import { isParty, type Posting, picturesOf, shipOf } from './records'
import { certificates, classes, photosOf, type Ship } from './ships'
import { unreadAbout } from './talk'

/** How one side of a vessel's sale reaches the other: all talk about her in one group. */
export function chatWith(deal: Deal, side: Side, bizId: string): SellerChat {
  // The visitor flag describes whichever side was asked for: with 'buyer' it tells whether the
  // buyer is known by a device.
  return {
    sellerChatId: partnerId(deal, side),
    platFormServicerChatIds: deskIds(BizType.SNP),
    isVisiterSeller: deal[side]?.deviceId !== undefined,
    chatBizId: bizId,
  }
}

/**
 * A kind of survey without an entry here gets no name, and surveysOf then leaves it out.
 */
const SURVEYS: Record<string, [name: string, nameZh: string] | undefined> = {
  special: ['Special survey', '特别检验'],
  docking: ['Docking survey', '坞内检验'],
  annual: ['Annual survey', '年度检验'],
}

/**
 * Negative days lie in the past: -30 gives the time thirty days ago. The result moves with the
 * clock.
 */
const inDays = (days: number) => Date.now() + days * DAY

/**
 * Each survey is a pair of days, the assigned one first and the due one second. A kind without a
 * name or without days drops out.
 */
const surveysOf = ({ surveys = {} }: Ship, zh: boolean): Survey[] =>
  Object.entries(surveys).flatMap(([kind, days]) => {
    const name = SURVEYS[kind]?.[zh ? 1 : 0]
    return name && days ? [{ surveyName: name, assignedDate: inDays(days[0]), dueDate: inDays(days[1]) }] : []
  })

function certificatesOf(
  ship: Ship,
  sector: string,
  issuedBy: string | undefined,
  zh: boolean,
): Certificate[] {
  const { special, annual } = ship.surveys ?? {}
  // The issue and expiry dates come from the special survey, so a ship without one can have no
  // certificates. Yachts get none even with one.
  if (!special || sector === 'YACHT') return []
  // Each word in `only` must occur somewhere in the sector, so a certificate with ['GAS'] is left
  // out for 'TANKER'. Without `only` the list is empty, every() is true and the certificate goes
  // to all sectors that come this far.
  return inLanguage(certificates, zh)
    .filter(({ only = [] }) => only.every((word) => sector.includes(word)))
    .map(({ certificate }) => ({
      certificate,
      issuedBy,
      issueDate: inDays(special[0]),
      expiryDate: inDays(special[1]),
      ...(annual && { inspected: inDays(annual[0]) }),
    }))
}

const PAPERS = [
  ['General arrangement', '总布置图'],
  ['Capacity plan', '舱容图'],
  ['Class status report', '船级状态报告'],
  ['Last inspection report', '最近一次验船报告'],
] as const

function filesOf(ship: Ship, zh: boolean): VesselFile[] {
  const { name, photos } = ship
  // A ship without photographs gets no papers either: both kinds come together or not at all.
  if (photos.length === 0) return []
  const papers = PAPERS.map((titles) => `${titles[zh ? 1 : 0]}.pdf`)
  const views = photosOf(ship).map(({ imagePath: url }, index) => ({
    url,
    name: `${name}, ${zh ? '验船' : 'inspection'} ${index + 1}`,
  }))
  return [
    ...views.map((view) => ({ ...view, file_type: 'image/svg+xml', attachmentLabel: 'image' })),
    ...papers.map((title) => ({
      name: title,
      url: fileAddress(`ship-sales/${name} ${title}`),
      file_type: 'application/pdf',
      attachmentLabel: 'file',
    })),
  ]
}

const TEAM = [
  ['Inspection', '验船'],
  ['Valuation', '估价'],
  ['Contract', '合同'],
  ['Closing', '交割'],
] as const

/**
 * The badge is chosen by the English name in both languages, so the picture stays the same when
 * the text changes.
 */
const teamOf = (zh: boolean) =>
  TEAM.map(([name, nameZh]) => ({
    display: zh ? nameZh : name,
    isFixed: 1,
    iconUrl: badgeOf(name),
  }))

/** Of the ship, what her page shows as it stands. */
const PARTICULARS = [
  'capacity',
  ...['name', 'gt1', 'nt', 'passengers', 'loa', 'breadth', 'draft', 'speed', 'hatches', 'ldt', 'remarks'],
  ...['grain', 'bale', 'liquid', 'gas_capacity', 'teu', 'bollard_pull', 'gearless', 'vesselSubType'],
  ...['engineMaker', 'engineModel', 'power', 'aux_engine_model', 'aux_engine_builder', 'total_hp_main_eng'],
  ...['yacht', 'gasLNG', 'gasLPG', 'extraCapacity', 'extraCapacityUnit'],
]

/**
 * inLanguage must run before the filter. It folds remarksZh into remarks, and the filter then
 * picks by the one name that is left.
 */
const particularsOf = (ship: Ship, zh: boolean): Partial<VesselDetail> =>
  Object.fromEntries(Object.entries(inLanguage(ship, zh)).filter(([name]) => PARTICULARS.includes(name)))

/** All that buyers read of a posting. */
export function detailOf(c: Context, posting: Posting, owner: string): VesselDetail {
  const ship = shipOf(posting)
  const zh = isChinese(c)
  const listing = listingOf(c, posting, owner)
  // The delivery area has a Chinese text only when it equals the ship's own. An area that the
  // seller worded differently is shown as written.
  const { deliveryStartTime, deliveryEndTime, deliveryArea } = posting.details
  const society = classes[ship.vesselClass ?? '']
  // A class that is not in the table falls back to the name in classedBy. With neither, the whole
  // vesselClass block is left out.
  const className = (zh ? society?.nameZh : society?.name) ?? ship.classedBy
  const flag = countryOf(ship.flag)
  const port = ports.find(({ portCode }) => portCode === ship.liesAt)
  const [least, most] = ship.valuation ?? []
  // Later entries win over earlier ones of the same name, even when they are undefined, so the
  // ship's particulars must stay first. The listing's labels are spread again below because
  // vesselLabels would otherwise replace them. saleId goes to the seller alone.
  return {
    ...particularsOf(ship, zh),
    ...listing,
    builtYear: ship.builtYear,
    builtCountry: ship.builtCountry,
    ...chatWith(posting, 'seller', posting.id),
    isOwn: isParty(posting.seller, owner),
    saleId: isParty(posting.seller, owner) ? posting.details.saleId : undefined,
    newBuildingNum: posting.details.newBuildingNum,
    chatUnread: unreadAbout(posting, owner),
    vesselImages: picturesOf(posting),
    vesselAttachments: [...filesOf(ship, zh), ...(posting.details.papers ?? [])],
    vesselLabels: [...(listing.vesselLabels ?? []), ...teamOf(zh)],
    pdfName: `${ship.name}.pdf`,
    flag: zh ? flag?.nameZh : flag?.name,
    geographicLocation: port ? nameIn(c, port) : posting.details.written?.liesIn,
    deliveryArea: deliveryArea === ship.deliveryArea && zh ? ship.deliveryAreaZh : deliveryArea,
    deliveryStartTime: deliveryStartTime || undefined,
    deliveryEndTime: deliveryEndTime || undefined,
    vesselClass: className
      ? {
          class: className,
          survey_date: ship.surveys?.special && inDays(ship.surveys.special[1]),
          class_notation: ship.class_notation,
        }
      : undefined,
    surveys: surveysOf(ship, zh),
    certificates: certificatesOf(ship, sectorOf(ship), className, zh),
    ...(least &&
      most && {
        valueCurrency: 'USD',
        valueMinPriceDisplay: figure(least),
        valueMaxPriceDisplay: figure(most),
      }),
  }
}
