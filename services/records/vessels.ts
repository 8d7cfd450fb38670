/*
 * Fills a fleet up to SIZE ships when the module loads, and searches it by text. Rows of the text
 * tables become entries, sailing and opening bring these and openShips into one shape, and
 * vesselOf adds the numbers and marks that follow from a ship's place in the list. That place is
 * the ship's identity: moving a ship changes its MMSI and call sign. Position and port times are
 * not stored but worked out from the ship's voyages whenever ais is read.
 */
import { Voyages } from '../vessels/voyages'
import { countryOf } from './countries'
import { sampleId } from './lists'
import { type Hull, openShips } from './openShips'

/** Sector, ship type, deadweight, length, breadth, depth and draught in metres, and speed in knots. */
const KINDS: Record<string, [string, string, number, number, number, number, number, number]> = {
  capesize: ['DRY BULK', 'Bulk Carrier', 180_000, 292, 45, 24.7, 18.2, 12.4],
  panamax: ['DRY BULK', 'Bulk Carrier', 81_500, 229, 32.3, 20.1, 14.4, 12.8],
  supramax: ['DRY BULK', 'Bulk Carrier', 57_300, 190, 32.3, 18, 12.8, 12.6],
  handysize: ['DRY BULK', 'Bulk Carrier', 37_900, 180, 30, 14.7, 10.5, 13],
  vlcc: ['TANKER', 'VLCC', 299_000, 333, 60, 30.5, 22.5, 13.2],
  aframax: ['TANKER', 'Crude Oil Tanker', 112_000, 244, 42, 21.2, 14.8, 12.7],
  products: ['TANKER', 'Product Tanker', 49_900, 183, 32.2, 19.1, 13.3, 13.1],
  chemical: ['CHEMICAL', 'Oil / Chemical Tanker', 19_900, 146, 24, 13.4, 9.7, 12.9],
  lng: ['GAS', 'LNG', 93_000, 290, 46, 26, 12.2, 17.1],
  vlgc: ['GAS', 'VLGC', 54_500, 226, 36.6, 22.2, 12, 15.8],
  lpg: ['GAS', 'LPG - Fully Pressurized', 4_900, 99, 17.6, 8, 6.2, 12.2],
  boxship: ['CONTAINER', 'Container', 197_000, 399, 58.6, 33.2, 16, 18.6],
  container: ['CONTAINER', 'Container', 52_000, 261, 32.3, 19.3, 12.6, 17.4],
  feeder: ['CONTAINER', 'Container', 13_700, 151, 23.4, 11.8, 8.6, 15.2],
  cargo: ['GENERAL CARGO', 'General Cargo', 8_200, 118, 15.9, 9.1, 7.1, 11.8],
  heavylift: ['GENERAL CARGO', 'Heavy - Lift', 12_500, 153, 27.8, 14.1, 8.1, 13.6],
  cars: ['RORO', 'PCC(Pure Car Carrier)', 20_100, 200, 35.4, 38.2, 9.9, 17.8],
  reefer: ['REEFER', 'Reefer', 12_900, 158, 24, 15, 9.6, 18.2],
  livestock: ['LIVESTOCK', 'Livestock', 7_900, 134, 19.6, 10.3, 6.9, 14.6],
  supply: ['OSV', 'Platform Supply Vessel(PSV)', 4_700, 87, 19, 8, 6.6, 10.4],
  anchor: ['OSV', 'AHTS', 2_600, 75, 18, 8, 6.7, 10.9],
  tug: ['TUG', 'Tug', 450, 36, 12, 5.3, 5.1, 9.2],
  cruise: ['PASSENGER', 'Cruise', 9_800, 297, 32.3, 11.5, 8.3, 19.4],
  ferry: ['PASSENGER', 'Ferry', 5_600, 192, 27, 10, 6.8, 18],
  yacht: ['YACHT', 'Yacht', 190, 62, 11, 5.6, 3.4, 13.5],
  research: ['RESEARCH', 'Research', 2_300, 89, 18, 9.5, 6.2, 10.8],
}

/** As brokers call such a ship, and what it holds. Others are not chartered. */
const HULLS: Record<string, [type: string, space: number] | undefined> = {
  capesize: ['capesize', 199_500],
  panamax: ['kamsarmax', 95_800],
  supramax: ['supramax', 71_600],
  handysize: ['handysize', 49_200],
  vlcc: ['vlcc', 339_800],
  aframax: ['aframax', 124_700],
  products: ['mr', 53_700],
  chemical: ['chemical20', 21_800],
  lng: ['lng', 174_000],
  vlgc: ['vlgc', 84_000],
  lpg: ['lpgpress', 5_000],
  container: ['panamaxbox', 4_253],
  feeder: ['feeder', 1_118],
  cargo: ['multipurpose8', 10_450],
  heavylift: ['heavylift', 18_200],
}

/** The first digits of the MMSI and of the call sign, which tell the flag. */
const FLAGS: Record<string, [string, string]> = {
  BS: ['311', 'C6'],
  CN: ['413', 'BP'],
  CY: ['209', '5B'],
  DK: ['219', 'OY'],
  GB: ['232', 'MG'],
  GR: ['241', 'SV'],
  HK: ['477', 'VR'],
  ID: ['525', 'YB'],
  JP: ['431', '7J'],
  LR: ['636', 'D5'],
  MH: ['538', 'V7'],
  MT: ['248', '9H'],
  NL: ['244', 'PH'],
  NO: ['257', 'LA'],
  PA: ['351', '3E'],
  PT: ['255', 'CQ'],
  SG: ['563', '9V'],
}

/** Of the ships that look for a cargo. */
const OTHER_FLAGS: typeof FLAGS = {
  DE: ['211', 'DA'],
  FI: ['230', 'OH'],
  IN: ['419', 'AT'],
  KR: ['440', 'DS'],
  MY: ['533', '9M'],
  TR: ['271', 'TC'],
  VN: ['574', 'XV'],
}

/** Name, kind, flag, year built, and the ports between which it sails. */
const FLEET = `
Silver Plover capesize SG 2012 BRITQ CNTAO
Calm Meridian panamax SG 2016 USMSY EGALY
Juniper Strait supramax LR 2011 IDSUB INMUN
Grey Wagtail handysize SG 2014 NZTRG JPYOK
Quiet Sextant panamax LR 2019 AUNTL KRPUS
Marigold Reach container SG 2009 CNSHA SGSIN
Bright Tern products SG 2017 SGSIN AUSYD
Jade Heron capesize HK 2010 AUPHE CNNGB
Autumn Crane supramax CN 2013 VNHPH CNXMN
Lotus Current container CN 2018 CNYTN GRPIR
Willow Dragon handysize HK 2015 CNDLC PHMNL
Plum Harbour vlcc HK 2014 SAJUB CNNGB
River Magpie cargo CN 2007 CNTAO VNSGN
Iron Petrel capesize LR 2018 ZARCB NLRTM
Stony Cape capesize PA 2008 BRVIX CNRZH
Old Compass panamax GR 2006 UAODS CNTXG
Barley Star panamax MH 2021 CAVAN PABLB
Copper Gannet supramax PA 2010 CLSAI PECLL
Blue Thistle supramax CY 2012 RUNVS EGALY
Salt Orchard handysize MT 2009 CIABJ NLAMS
Narrow Sound handysize BS 2018 FIHEL GBIMM
North Lark supramax PA 2000 BRPNG ZADUR
Amber Colossus vlcc MH 2019 OMSOH KRYOS
Desert Swan vlcc LR 2011 IQUQR USHOU
Pearl Frigate aframax GR 2015 RUNVS ITTRS
Steady Albatross aframax LR 2009 NOBGO NLRTM
Clear Beacon aframax MH 2022 USHOU DEWVN
Little Cormorant products DK 2013 NLAMS NGLOS
Sable Osprey products MH 2010 INMUN KEMBA
Evening Otter products PA 2016 KRUSN AUBNE
Fern Alchemist chemical NO 2014 NLRTM USHOU
Quartz Kingfisher chemical SG 2018 MYPKG INMUN
Violet Beaker chemical MT 2008 BEANR TRIZT
Frost Comet lng BS 2020 QADOH GBIMM
Winter Halo lng GR 2017 AUGLT JPTYO
Polar Candle lng NO 2023 USHOU ESBCN
Flint Firefly vlgc SG 2015 USHOU BEANR
Ember Wren vlgc LR 2021 SADMM INVTZ
Small Ember lpg ID 2010 SGSIN IDSUB
Ocean Loom boxship DK 2019 CNYTN NLRTM
Granite Weaver boxship PA 2021 SGSIN DEHAM
Long Meridian boxship LR 2017 MYTPP USNYC
Swift Basket container CY 2011 BRSSZ MAPTM
Tidy Parcel container PT 2008 ZADUR INNSA
Maple Crate container MH 2014 KRPUS AUMEL
Harbour Hopper feeder NL 2012 NLRTM SEGOT
Coral Shuttle feeder ID 2009 IDJKT SGSIN
Dusty Anchor cargo BS 2005 GRPIR MACAS
Brisk Barnacle cargo NL 2010 PLGDN GBLIV
Strong Shoulder heavylift NL 2013 CNSHA BEANR
Chrome Meadow cars JP 2018 JPNGO AUBNE
Polished Dune cars NO 2010 DEBRV AEJEA
Cool Mango reefer BS 1999 ECGYE NLRTM
Patient Drover livestock SG 2016 AUFRE IDJKT
Faithful Terrier supply NO 2012 NOBGO GBABD
Stubborn Mule anchor SG 2014 SGSIN VNVUT
Gentle Ox tug NL 2015 NLRTM PTLIS
Golden Veranda cruise BS 2016 ESBCN ITNAP
Laughing Gull yacht MT 2019 MTMAR GRPIR
Curious Seal research GB 2011 GBSOU ESLPA
Paper Sparrow ferry GR 2001 GRPIR CYLMS
`

/** What the other ships do: so many of these kinds sail each of these rounds. */
const TRADES = `
8 capesize: BRITQ CNTAO, AUPHE CNNGB, AUPHE KRPUS, BRVIX CNRZH, ZARCB NLRTM, CASJB DEHAM, AUHPT JPCHB, BRITQ NLRTM
7 panamax supramax: USMSY JPKWS, BRSSZ CNSHA, BRPNG CNTAO, AUNTL KRPUS JPCHB, CAVAN CNDLC JPKWS, ARBHI EGALY, USMSY NLRTM, INVTZ CNTXG, IDBPN INMUN, ZARCB INMUN, UAODS EGALY ITRAN
6 supramax handysize: CLSAI CNSHA, NZTRG JPOSA KRINC, THLCH IDJKT PHMNL, VNHPH CNXMN, CIABJ NLAMS, USSEA KRPUS, PECLL USHOU, FIKOK GBIMM, TRISK MAPTM, AUGLT INVTZ, CASJB MACAS, MUPLU KEMBA INBOM
7 vlcc: SAJUB CNNGB, IQUQR KRYOS, SAJUB JPCHB, OMSOH INMUN, NGLOS CNTAO, IQUQR NLRTM, AOCAB CNNGB, KWSWK SGSIN, USCRP SGSIN
7 aframax products: RUNVS ITTRS, NOBGO NLRTM, USHOU DEWVN, SGSIN AUSYD, KRUSN AUBNE NZAKL, INMUN KEMBA, AEFJR ZADUR, NLAMS NGLOS, MXVER USHOU, USHOU CLSAI, USLAX KRYOS, DZORN FRFOS, SADMM PKKHI
6 chemical: NLRTM USHOU, MYPKG INMUN, BEANR TRIZT, KRUSN CNZJG JPYOK, SGSIN THMAT VNVUT, USHOU BRSSZ, ESBCN ITRAN EGALY, SAJUB INIXY, NLRTM SEGOT PLGDN
5 lng vlgc lpg: QADOH GBIMM, AUGLT JPTYO, USHOU ESBCN, QADOH INMUN, NGLOS FRFOS, USHOU JPCHB, SADMM INVTZ, SGSIN IDSUB PHMNL, AUDRW KRINC, NOBGO NLRTM, DZORN TRIZT
9 boxship: CNSHA CNNGB SGSIN NLRTM DEHAM BEANR, CNYTN HKHKG SGSIN EGPSD ESALG GBFXT, CNTAO KRPUS JPYOK USLAX, CNSHA KRPUS CAVAN USSEA, CNYTN TWKHH USLAX USOAK, MYTPP LKCMB SAJED MTMAR ITGOA
7 container: BRSSZ MAPTM ESVLC, KRPUS PABLB USNYC USSAV, NLRTM USNYC USCHS, SGSIN AUSYD AUMEL NZAKL, CNSHA NZAKL AUBNE, INNSA AEJEA KEMBA, ZADUR INNSA LKCMB, CLSAI PECLL ECGYE PABLB, HKHKG PHMNL IDJKT, NGLOS ESALG PTLIS, FJSUV NZAKL AUSYD
6 feeder cargo: NLRTM SEGOT FIHEL, SGSIN IDJKT IDSUB, GRPIR TRIST ROCND, HKHKG VNHPH CNXMN, DEHAM DKAAR PLGDN, JPUKB KRPUS CNDLC, USMIA JMKIN PACTB, EGALY CYLMS TRMER, PLGDN GBLIV IEDUB, MYPKG MMRGN BDCGP, AEDXB BHBAH KWSWK, ISREY GBABD NLRTM
3 heavylift cars: CNSHA BEANR, JPNGO AUBNE, DEBRV AEJEA, JPYOK USLAX, KRUSN DEBRV, DEBRV USBAL, JPNGO CLSAI
3 reefer livestock: ECGYE NLRTM, CRLIO USMIA, AUFRE IDJKT, ZACPT GBSOU, NZNPE JPOSA, BRFOR NLRTM
4 supply anchor tug research: NOBGO GBABD, SGSIN VNVUT, NLRTM PTLIS, BRRIO BRVIX, USHOU USMSY, AOLAD AOCAB, INBOM INPAV
3 cruise ferry yacht: ESBCN ITNAP GRPIR, USMIA BSNAS, GRPIR CYLMS, MTMAR ITCTA, NOBGO GBABD ISREY, USSEA USANC
`

/**
 * Separated by single spaces, since nameOf splits on them. With 46 words here and 46 below there
 * are 2,116 pairs, more than SIZE, so no generated name comes twice.
 */
const FIRST_WORDS =
  'Able Amber Azure Brave Bright Bronze Calm Cedar Coral Crimson Distant Eager Early Eastern Ever Fair First Free Gentle Golden Grand Great Happy High Island Ivory Jade Kind Lucky Merry Noble Northern Ocean Pacific Pearl Proud Quick Royal Silver Southern Steady Summer Swift True Western Wise'
const SECOND_WORDS =
  'Anchor Aurora Bay Breeze Bridge Cape Challenge Compass Courage Crest Dawn Delta Eagle Falcon Fortune Glory Harmony Harvest Heron Hope Horizon Journey Lantern Lark Legend Light Lion Meadow Moon Orchid Passage Pioneer Promise Rainbow River Sky Spirit Spring Star Sun Tide Trader Venture Voyager Wave Wind'

/** Each first word meets each second one once. */
function nameOf(index: number) {
  const [first, second] = [FIRST_WORDS.split(' '), SECOND_WORDS.split(' ')]
  const row = index % first.length
  // Each full pass through the first words shifts the second ones by one: index 0 gives Able
  // Anchor, 46 gives Able Aurora and 47 gives Amber Bay.
  return `${first[row]} ${second[(row + Math.floor(index / first.length)) % second.length]}`
}

/**
 * A ship as the text tables describe it, before its measures are looked up. The kind must be a key
 * of KINDS and the flag a key of FLAGS or OTHER_FLAGS, or loading the module throws.
 */
interface Entry {
  name: string
  kind: string
  flag: string
  year: number
  ports: string[]
}

const named = FLEET.trim()
  .split('\n')
  .map((row): Entry => {
    const words = row.split(' ')
    // Taken off the end, so a name may have any number of words. A row must close with exactly two
    // ports: with a third, the flag would land in kind and sailing would throw.
    const [kind = '', flag = '', year, ...ports] = words.splice(-5)
    return { name: words.join(' '), kind, flag, year: Number(year), ports }
  })

/**
 * Unfolds each trade into its count times its rounds: '8 capesize' with eight rounds gives 64
 * entries.
 */
const rounds = TRADES.trim()
  .split('\n')
  .flatMap((row) => {
    const [head = '', list = ''] = row.split(': ')
    const [count, ...kinds] = head.split(' ')
    // Adding turn to index shifts the kinds at each repetition, so that every kind of the row gets
    // to sail each round: with 'panamax supramax', the first round goes to panamax on turn 0 and
    // to supramax on turn 1.
    return Array.from({ length: Number(count) }, (_, turn) =>
      list
        .split(', ')
        .map((ports, index) => ({ kind: kinds[(turn + index) % kinds.length] as string, ports })),
    ).flat()
  })

/**
 * Named ships and openShips count towards it, so a row added to FLEET takes the place of one
 * generated ship and moves the others on by one, while openShips keep their places.
 */
const SIZE = 1000
const flags = Object.keys(FLAGS)

/**
 * Everything follows from the index, so the same ships appear at each start. The step 389 is prime
 * and therefore works for any number of rounds that is not a multiple of it.
 */
const others = Array.from({ length: SIZE - named.length - openShips.length }, (_, index): Entry => {
  // A step that has no divisor in common with their number takes each in turn.
  const { kind, ports } = rounds[(index * 389) % rounds.length] as (typeof rounds)[number]
  // Seven has no divisor in common with the 17 flags, and the added term moves the cycle on by one
  // every fifty ships: 0 gives BS, 1 gives ID, and 51 gives 358 % 17 = 1, which is CN.
  const flag = flags[(index * 7 + Math.floor(index / 50)) % flags.length] as string
  // The years run from 1998 to 2024: index 3 gives 33 % 27 = 6, hence 2004.
  return { name: nameOf(index), kind, flag, year: 1998 + ((index * 11) % 27), ports: ports.split(' ') }
})

/**
 * A ship of another sector, such as TUG, has an undefined main_category; its sector field still
 * names the sector.
 */
const MAP_SECTORS = ['DRY BULK', 'TANKER', 'CHEMICAL', 'GAS', 'CONTAINER', 'YACHT']
const CLASSES = ['Northline Register', 'Meridian Class', 'Seven Capes Register']
const BUILDERS = ['China', 'South Korea', 'Japan']
const MINUTE = 60_000

/** The last digit of an IMO number follows from the six before it. */
export function imoNumber(first: number) {
  // Expects six digits, which are weighted from 7 down to 2. For 951000 the sum is 63 + 30 + 5 =
  // 98, so the last digit is 8 and the number 9510008.
  const digits = [...String(first)].map(Number)
  return `${first}${digits.reduce((sum, digit, index) => sum + digit * (7 - index), 0) % 10}`
}

/**
 * Begins again at A after Z, so 27 gives B.
 */
const letter = (index: number) => String.fromCharCode(65 + (index % 26))

/** What the ship's transmitter reported last. */
function reportOf(voyages: Voyages, speed: number, draught: number, index: number) {
  // Between 2 and 24 minutes ago, depending on the ship's place, so that the reports do not all
  // bear the same time: ship 30 reported 9 minutes ago.
  const time = Date.now() - (2 + (index % 23)) * MINUTE
  // Asked once for one moment, so that position, course and ports in the report belong together.
  const { at, course, from, to, isInPort } = voyages.at(time)
  // Ships at even places draw 60 per cent of their full draught and those at odd places 90,
  // rounded to a tenth of a metre: 18.2 becomes 10.9 at an even place. Times are in UTC, and eta
  // is cut to the form MM-DD HH:mm, without the year.
  return {
    lon: at[0],
    lat: at[1],
    hdg: course,
    cog: course,
    sog: isInPort ? 0 : speed,
    nav_status: isInPort ? 'Moored' : 'Under way using engine',
    draught: Math.round(draught * (index % 2 ? 9 : 6)) / 10,
    pos_update_time: new Date(time).toISOString(),
    source: index % 3 ? 'Satellite' : 'Terrestrial',
    eta: new Date(to.arrived).toISOString().slice(5, 16).replace('T', ' '),
    etd_time: new Date(from.left).toISOString(),
    match_start_port: from.port.name,
    match_end_port: to.port.name,
    port_uncatd_start: { unctad: from.port.portCode },
    port_uncatd_end: { unctad: to.port.portCode },
  }
}

/**
 * What sailing and opening both hand to vesselOf. Where imo, className or builtIn is missing,
 * vesselOf works out a value with the help of the ship's place.
 */
interface Ship {
  name: string
  flag: string
  year: number
  sector: string
  shipType: string
  deadweight: number
  length: number
  breadth: number
  depth: number
  draught: number
  speed: number
  voyages: Voyages
  hull?: Hull
  imo?: string
  exname?: string
  className?: string
  /**
   * The name of the country, not its code: opening has looked it up by then.
   */
  builtIn?: string
}

/**
 * The index must be the ship's own place in vessels, since id, numbers and marks are derived from
 * it; one index used twice would give two ships of the same flag one MMSI.
 */
function vesselOf({ name, flag, year, voyages, hull, ...ship }: Ship, index: number) {
  const marks = FLAGS[flag] ?? OTHER_FLAGS[flag]
  // Runs while the module loads, so a flag that is in neither table stops the start instead of
  // leaving a ship without MMSI and call sign.
  if (!marks) throw new Error(`Unknown flag: ${name}`)
  const [mid, sign] = marks
  const { sector, shipType, deadweight, length, breadth, depth, draught, speed } = ship
  // Building years lie 3,000 apart and places stay below that, so generated IMO numbers differ:
  // place 0, built in 2012, gives 900,000 + 51,000 = 951000 before the check digit. MMSI endings
  // step by 1,741, which has no divisor in common with a million, so they do not repeat within the
  // fleet; padding keeps six digits, as at place 517, where 1,000,397 wraps to 000397. The call
  // sign at place 27 ends in BB7.
  return {
    vessel_id: sampleId('504100000000000001', index),
    name_of_ship: name.toUpperCase(),
    exname: ship.exname,
    imo: ship.imo ?? imoNumber(900_000 + (year - 1995) * 3000 + index),
    mmsi: `${mid}${String((100_300 + index * 1_741) % 1_000_000).padStart(6, '0')}`,
    callsign: `${sign}${letter(index)}${letter(Math.floor(index / 26))}${index % 10}`,
    country_code: flag,
    flag: countryOf(flag)?.name,
    class_name: ship.className ?? CLASSES[index % CLASSES.length],
    ship_type: shipType,
    sector,
    vesselType: { main_category: MAP_SECTORS.includes(sector) ? sector : undefined },
    deadweight,
    year: String(year),
    country_of_build: ship.builtIn ?? BUILDERS[index % BUILDERS.length],
    length,
    breadth,
    depth,
    draught,
    /** The latest report: the ship sails on, so read it anew. */
    get ais() {
      // Computed at each read, so keep the result in a variable where several fields must agree. A
      // spread copy of the vessel holds the report of the moment when it was copied.
      return reportOf(voyages, speed, draught, index)
    },
    // Functions, since none of it is sent.
    /** Where the ship was, is and will be. */
    voyages: () => voyages,
    /** Of ships that are chartered. */
    hull: () => hull,
  }
}

function sailing({ name, kind, flag, year, ports }: Entry, index: number) {
  const profile = KINDS[kind]
  if (!profile) throw new Error(`Unknown kind: ${name}`)
  const [sector, shipType, deadweight, length, breadth, depth, draught, speed] = profile
  // A kind that HULLS does not list, such as cruise or tug, leaves type undefined, and the ship
  // then gets no hull.
  const [type, space = 0] = HULLS[kind] ?? []
  // Ships of one kind differ by place: each step of index % 7 adds a 400th of the deadweight, so
  // the panamax at place 1 has 81,500 + 204 = 81,704. Every ninth ship from place 4 on has a
  // former name, QUIET STAR for Quiet Sextant, and stay runs from 16 to 44 in steps of 7.
  const ship: Ship = {
    name,
    flag,
    year,
    sector,
    shipType,
    length,
    breadth,
    depth,
    draught,
    speed,
    deadweight: deadweight + (index % 7) * Math.round(deadweight / 400),
    exname: index % 9 === 4 ? `${name.split(' ')[0]} Star`.toUpperCase() : undefined,
    voyages: new Voyages({ ports, speed, stay: 16 + (index % 5) * 7, place: index }),
    hull: type ? { type, space, speed } : undefined,
  }
  return vesselOf(ship, index)
}

const DAY = 24 * 60 * MINUTE

/** On its way to the port where it will be free, or there already. */
function opening({ openDay, openPort, from, builtIn, ...ship }: (typeof openShips)[number], index: number) {
  // Counts on after the ships that sailing makes, so that no place is given twice.
  const place = named.length + others.length + index
  const { speed } = ship.hull
  // The half puts it in the middle of the day: an openDay of 2 means 60 hours after the module was
  // loaded.
  const free = Date.now() + (openDay + 0.5) * DAY
  const voyages = new Voyages({ ports: [openPort, from], speed, stay: 72, place, free })
  // When no country is found for the code, builtIn stays undefined and vesselOf picks one of
  // BUILDERS.
  return vesselOf({ ...ship, speed, voyages, builtIn: countryOf(builtIn)?.name }, place)
}

/**
 * Taken from what vesselOf returns, so a field added there is part of the type at once.
 */
export type Vessel = ReturnType<typeof vesselOf>

/**
 * The order matters. Named ships come first because the sample tasks pick theirs by place, 0, 1
 * and 7. They share one list with the generated ships so that map numbers both without a gap, and
 * openShips come last, where opening expects them and vesselsThatOpen cuts them off.
 */
export const vessels = [...[...named, ...others].map(sailing), ...openShips.map(opening)]

/** The ship of each of `openShips`. */
export const vesselsThatOpen = vessels.slice(-openShips.length)

/** Vessels whose name, former name, IMO number or MMSI holds the text. */
export function findVessels(text = '') {
  // Ship names are kept in capitals, so 'silver pl' finds SILVER PLOVER. An empty text is
  // contained in every string and so finds the whole fleet.
  const wanted = text.trim().toUpperCase()
  // A ship without a former name gets an empty string here, since includes cannot be called on
  // undefined.
  return vessels.filter(({ name_of_ship, exname = '', imo, mmsi }) =>
    [name_of_ship, exname, imo, mmsi].some((part) => part.includes(wanted)),
  )
}
