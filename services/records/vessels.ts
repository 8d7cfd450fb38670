import { countryOf } from './countries'
import { sampleId } from './lists'
import { portAt } from './ports'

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

/** Name, kind, flag, year built, voyage, place at sea, course, hours under way and hours to go. */
const FLEET = `
Silver Plover capesize SG 2012 BRITQ CNTAO 84.263 -19.243 61 570 349
Calm Meridian panamax SG 2016 USMSY EGALY -51.689 29.634 75 175 326
Juniper Strait supramax LR 2011 IDSUB INMUN 89.985 6.465 266 135 135
Grey Wagtail handysize SG 2014 NZTRG JPYOK 157.087 2.953 315 208 170
Quiet Sextant panamax LR 2019 AUNTL KRPUS 145.415 -1.448 335 162 198
Marigold Reach container SG 2009 CNSHA SGSIN 109.201 10.714 211 92 39
Bright Tern products SG 2017 SGSIN AUSYD 122.300 -6.150 117 94 220
Jade Heron capesize HK 2010 AUPHE CNNGB 119.937 12.926 359 163 103
Autumn Crane supramax CN 2013 VNHPH CNXMN 112.012 20.713 63 25 25
Lotus Current container CN 2018 CNYTN GRPIR 86.164 6.213 266 172 258
Willow Dragon handysize HK 2015 CNDLC PHMNL 120.000 24.378 180 70 47
Plum Harbour vlcc HK 2014 SAJUB CNNGB 94.308 6.731 84 228 228
River Magpie cargo CN 2007 CNTAO VNSGN 117.505 23.454 226 72 88
Iron Petrel capesize LR 2018 ZARCB NLRTM -13.946 6.323 327 317 260
Stony Cape capesize PA 2008 BRVIX CNRZH 22.498 -34.938 82 282 622
Old Compass panamax GR 2006 UAODS CNTXG 77.560 6.520 106 351 351
Barley Star panamax MH 2021 CAVAN PABLB -109.149 22.087 128 166 166
Copper Gannet supramax PA 2010 CLSAI PECLL -74.690 -22.445 345 52 52
Blue Thistle supramax CY 2012 RUNVS EGALY 25.545 39.316 157 51 42
Salt Orchard handysize MT 2009 CIABJ NLAMS -15.617 27.470 19 151 151
Narrow Sound handysize BS 2018 FIHEL GBIMM 12.316 56.479 338 51 47
North Lark supramax PA 2000 BRPNG ZADUR -7.564 -30.435 109 169 169
Amber Colossus vlcc MH 2019 OMSOH KRYOS 93.990 6.699 86 198 242
Desert Swan vlcc LR 2011 IQUQR USHOU 19.173 35.585 286 305 458
Pearl Frigate aframax GR 2015 RUNVS ITTRS 24.269 37.658 225 60 60
Steady Albatross aframax LR 2009 NOBGO NLRTM 5.536 56.224 188 23 23
Clear Beacon aframax MH 2022 USHOU DEWVN -52.159 47.093 49 228 187
Little Cormorant products DK 2013 NLAMS NGLOS -15.825 26.924 199 152 177
Sable Osprey products MH 2010 INMUN KEMBA 54.776 4.832 225 97 80
Evening Otter products PA 2016 KRUSN AUBNE 140.000 11.320 180 130 194
Fern Alchemist chemical NO 2014 NLRTM USHOU -55.655 41.280 240 198 198
Quartz Kingfisher chemical SG 2018 MYPKG INMUN 81.926 5.902 266 94 94
Violet Beaker chemical MT 2008 BEANR TRIZT 6.121 37.337 85 150 100
Frost Comet lng BS 2020 QADOH GBIMM 23.706 34.576 292 209 171
Winter Halo lng GR 2017 AUGLT JPTYO 151.020 6.477 344 111 111
Polar Candle lng NO 2023 USHOU ESBCN -48.762 33.039 68 158 158
Flint Firefly vlgc SG 2015 USHOU BEANR -60.595 38.868 55 145 177
Ember Wren vlgc LR 2021 SADMM INVTZ 79.186 6.449 125 133 133
Small Ember lpg ID 2010 SGSIN IDSUB 108.723 -2.379 122 30 30
Ocean Loom boxship DK 2019 CNYTN NLRTM 39.114 20.336 334 329 219
Granite Weaver boxship PA 2021 SGSIN DEHAM 56.011 11.954 283 162 302
Long Meridian boxship LR 2017 MYTPP USNYC 36.528 24.241 327 246 301
Swift Basket container CY 2011 BRSSZ MAPTM -28.431 6.008 25 127 127
Tidy Parcel container PT 2008 ZADUR INNSA 52.911 -6.191 37 111 111
Maple Crate container MH 2014 KRPUS AUMEL 148.598 -6.557 138 167 136
Harbour Hopper feeder NL 2012 NLRTM SEGOT 6.738 56.097 20 19 16
Coral Shuttle feeder ID 2009 IDJKT SGSIN 106.228 -3.402 342 7 22
Dusty Anchor cargo BS 2005 GRPIR MACAS 5.861 37.325 268 80 80
Brisk Barnacle cargo NL 2010 PLGDN GBLIV 3.635 58.116 279 59 59
Strong Shoulder heavylift NL 2013 CNSHA BEANR 55.771 12.007 283 391 391
Chrome Meadow cars JP 2018 JPNGO AUBNE 151.506 4.802 164 109 109
Polished Dune cars NO 2010 DEBRV AEJEA 31.501 31.918 112 194 167
Cool Mango reefer BS 1999 ECGYE NLRTM -53.136 31.766 47 154 154
Patient Drover livestock SG 2016 AUFRE IDJKT 111.512 -15.755 350 70 70
Faithful Terrier supply NO 2012 NOBGO GBABD 1.812 58.963 227 14 14
Stubborn Mule anchor SG 2014 SGSIN VNVUT 104.749 5.841 3 30 30
Gentle Ox tug NL 2015 NLRTM PTLIS -6.630 46.872 205 61 61
Golden Veranda cruise BS 2016 ESBCN ITNAP 8.198 41.296 88 14 14
Laughing Gull yacht MT 2019 MTMAR GRPIR 19.926 36.224 85 20 20
Curious Seal research GB 2011 GBSOU ESLPA -11.955 40.948 208 77 77
Paper Sparrow ferry GR 2001 GRPIR CYLMS 31.733 35.884 94 25 25
`

const MAP_SECTORS = ['DRY BULK', 'TANKER', 'CHEMICAL', 'GAS', 'CONTAINER', 'YACHT']
const CLASSES = ['Northline Register', 'Meridian Class', 'Seven Capes Register']
const BUILDERS = ['China', 'South Korea', 'Japan']
const HOUR = 3_600_000

/** The last digit of an IMO number follows from the six before it. */
export function imoNumber(first: number) {
  const digits = [...String(first)].map(Number)
  return `${first}${digits.reduce((sum, digit, index) => sum + digit * (7 - index), 0) % 10}`
}

const started = Date.now()
const inHours = (hours: number) => new Date(started + hours * HOUR)

function vesselOf(row: string, index: number) {
  const words = row.split(' ')
  const [kind = '', flag = '', year = '', from = '', to = '', ...numbers] = words.splice(-10)
  const [lon = 0, lat = 0, course = 0, sailed = 0, left = 0] = numbers.map(Number)
  const profile = KINDS[kind]
  const marks = FLAGS[flag]
  if (!profile || !marks) throw new Error(`Unknown kind or flag: ${row}`)
  const [sector, type, deadweight, length, breadth, depth, draught, speed] = profile
  const [mid, sign] = marks
  return {
    vessel_id: sampleId('504100000000000001', index),
    name_of_ship: words.join(' ').toUpperCase(),
    exname: index % 9 === 4 ? `${words[0]} Star`.toUpperCase() : undefined,
    imo: imoNumber(920_000 + (Number(year) - 2000) * 3000 + index * 37),
    mmsi: `${mid}${String(100_300 + index * 1_741).padStart(6, '0')}`,
    callsign: `${sign}${String.fromCharCode(65 + (index % 26))}${index % 10}`,
    country_code: flag,
    flag: countryOf(flag)?.name,
    class_name: CLASSES[index % CLASSES.length],
    ship_type: type,
    sector,
    vesselType: { main_category: MAP_SECTORS.includes(sector) ? sector : undefined },
    deadweight: deadweight + (index % 7) * Math.round(deadweight / 400),
    year,
    country_of_build: BUILDERS[index % BUILDERS.length],
    length,
    breadth,
    depth,
    draught,
    ais: {
      lon,
      lat,
      hdg: course,
      cog: course,
      sog: speed,
      nav_status: 'Under way using engine',
      draught: Math.round(draught * 9) / 10,
      pos_update_time: inHours(-0.1 - (index % 5) / 10).toISOString(),
      source: index % 3 ? 'Satellite' : 'Terrestrial',
      eta: inHours(left).toISOString().slice(5, 16).replace('T', ' '),
      etd_time: inHours(-sailed).toISOString(),
      match_start_port: portAt(from).name,
      match_end_port: portAt(to).name,
      port_uncatd_start: { unctad: from },
      port_uncatd_end: { unctad: to },
    },
  }
}

export type Vessel = ReturnType<typeof vesselOf>

export const vessels = FLEET.trim().split('\n').map(vesselOf)

/** Vessels whose name, former name, IMO number or MMSI holds the text. */
export function findVessels(text = '') {
  const wanted = text.trim().toUpperCase()
  return vessels.filter(({ name_of_ship, exname = '', imo, mmsi }) =>
    [name_of_ship, exname, imo, mmsi].some((part) => part.includes(wanted)),
  )
}
