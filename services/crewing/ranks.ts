/** The ranks of a crew. `isOfficer` decides how pay is rounded. */
export const ranks = [
  { key: 'MASTER', name: 'Master', nameZh: '船长', isOfficer: true },
  { key: 'CHIEF_OFFICER', name: 'Chief Officer', nameZh: '大副', isOfficer: true },
  { key: 'SECOND_OFFICER', name: 'Second Officer', nameZh: '二副', isOfficer: true },
  { key: 'THIRD_OFFICER', name: 'Third Officer', nameZh: '三副', isOfficer: true },
  { key: 'DECK_CADET', name: 'Deck Cadet', nameZh: '甲板实习生', isOfficer: false },
  { key: 'BOSUN', name: 'Bosun', nameZh: '水手长', isOfficer: false },
  { key: 'PUMPMAN', name: 'Pumpman', nameZh: '泵匠', isOfficer: false },
  { key: 'ABLE_SEAMAN', name: 'Able Seaman', nameZh: '一级水手', isOfficer: false },
  { key: 'ORDINARY_SEAMAN', name: 'Ordinary Seaman', nameZh: '二级水手', isOfficer: false },
  { key: 'CHIEF_ENGINEER', name: 'Chief Engineer', nameZh: '轮机长', isOfficer: true },
  { key: 'SECOND_ENGINEER', name: 'Second Engineer', nameZh: '大管轮', isOfficer: true },
  { key: 'THIRD_ENGINEER', name: 'Third Engineer', nameZh: '二管轮', isOfficer: true },
  { key: 'FOURTH_ENGINEER', name: 'Fourth Engineer', nameZh: '三管轮', isOfficer: true },
  {
    key: 'ELECTRO_TECHNICAL_OFFICER',
    name: 'Electro-Technical Officer',
    nameZh: '电子电气员',
    isOfficer: true,
  },
  { key: 'GAS_ENGINEER', name: 'Gas Engineer', nameZh: '气体工程师', isOfficer: true },
  { key: 'ENGINE_CADET', name: 'Engine Cadet', nameZh: '轮机实习生', isOfficer: false },
  { key: 'FITTER', name: 'Fitter', nameZh: '机匠', isOfficer: false },
  { key: 'OILER', name: 'Oiler', nameZh: '机工', isOfficer: false },
  { key: 'WIPER', name: 'Wiper', nameZh: '清洁工', isOfficer: false },
  { key: 'CHIEF_COOK', name: 'Chief Cook', nameZh: '大厨', isOfficer: false },
  { key: 'MESSMAN', name: 'Messman', nameZh: '服务员', isOfficer: false },
]

/**
 * The keys are the first word of the lines in PAY and the vesselType of the complements, and must
 * be spelled the same in all three places. A new type needs a line in PAY for each nationality and
 * at least one complement. Without a complement packagesFor finds nothing for the type; without a
 * line in PAY its packages come out with an empty crew and totals of 0, and no error is raised in
 * either case.
 */
export const vesselTypes = [
  { key: 'DRY_BULK', name: 'Dry Bulk', nameZh: '散货船' },
  { key: 'CONTAINER', name: 'Container', nameZh: '集装箱船' },
  { key: 'TANKER', name: 'Oil Tanker', nameZh: '油轮' },
  { key: 'CHEMICAL', name: 'Chemical Tanker', nameZh: '化学品船' },
  { key: 'GAS', name: 'Gas Carrier', nameZh: '液化气船' },
  { key: 'GENERAL_CARGO', name: 'General Cargo', nameZh: '杂货船' },
]

/** US dollars a month for each of `ranks`, by vessel type and nationality. */
export const PAY = `
DRY_BULK PH 8900 5900 3450 2900 450 1960 2050 1710 1300 8500 5900 3450 2900 4300 5400 450 1960 1710 1300 1950 1300
DRY_BULK IN 9800 6900 3900 3250 450 1850 1950 1580 1200 9500 6900 3900 3200 4900 6200 450 1900 1580 1200 1800 1200
DRY_BULK CN 9300 6500 3700 3100 600 1900 2000 1650 1280 9000 6500 3700 3050 4700 5900 600 1950 1650 1280 1900 1250
DRY_BULK UA 10200 7200 4100 3500 600 2150 2250 1850 1450 9900 7300 4200 3500 5600 6800 600 2250 1850 1450 2000 1400
DRY_BULK ID 7200 4700 2650 2250 350 1500 1580 1300 1000 6900 4700 2650 2250 3300 4300 350 1520 1300 1000 1480 1000
CONTAINER PH 9450 6250 3600 3000 450 2000 2090 1740 1330 9000 6250 3600 3000 4450 5700 450 2000 1740 1330 1990 1330
CONTAINER IN 10400 7300 4050 3400 450 1890 1990 1610 1220 10050 7300 4050 3350 5100 6550 450 1940 1610 1220 1840 1220
CONTAINER CN 9850 6900 3850 3200 600 1940 2040 1680 1310 9550 6900 3850 3150 4900 6250 600 1990 1680 1310 1940 1280
CONTAINER UA 10800 7650 4250 3650 600 2190 2300 1890 1480 10500 7750 4350 3650 5800 7200 600 2300 1890 1480 2040 1430
CONTAINER ID 7650 5000 2750 2350 350 1530 1610 1330 1020 7300 5000 2750 2350 3450 4550 350 1550 1330 1020 1510 1020
TANKER PH 11400 7550 4050 3400 450 2120 2210 1850 1400 10900 7550 4050 3400 5050 6900 450 2120 1850 1400 2110 1400
TANKER IN 12550 8850 4600 3850 450 2000 2110 1710 1300 12150 8850 4600 3800 5800 7950 450 2050 1710 1300 1940 1300
TANKER CN 11900 8300 4350 3650 600 2050 2160 1780 1380 11500 8300 4350 3600 5550 7550 600 2110 1780 1380 2050 1350
TANKER UA 13050 9200 4850 4150 600 2320 2430 2000 1570 12650 9350 4950 4150 6600 8700 600 2430 2000 1570 2160 1510
TANKER ID 9200 6000 3150 2650 350 1620 1710 1400 1080 8850 6000 3150 2650 3900 5500 350 1640 1400 1080 1600 1080
CHEMICAL PH 11950 7900 4200 3550 450 2160 2260 1880 1430 11400 7900 4200 3550 5250 7250 450 2160 1880 1430 2140 1430
CHEMICAL IN 13150 9250 4750 3950 450 2040 2140 1740 1320 12750 9250 4750 3900 6000 8300 450 2090 1740 1320 1980 1320
CHEMICAL CN 12450 8700 4500 3800 600 2090 2200 1820 1410 12050 8700 4500 3700 5750 7900 600 2140 1820 1410 2090 1380
CHEMICAL UA 13650 9650 5000 4250 600 2360 2480 2040 1600 13250 9800 5100 4250 6850 9100 600 2480 2040 1600 2200 1540
CHEMICAL ID 9650 6300 3250 2750 350 1650 1740 1430 1100 9250 6300 3250 2750 4050 5750 350 1670 1430 1100 1630 1100
GAS PH 12650 8400 4400 3700 450 2230 2340 1950 1480 12050 8400 4400 3700 5500 7650 450 2230 1950 1480 2220 1480
GAS IN 13900 9800 5000 4150 450 2110 2220 1800 1370 13500 9800 5000 4100 6250 8800 450 2170 1800 1370 2050 1370
GAS CN 13200 9250 4750 3950 600 2170 2280 1880 1460 12800 9250 4750 3900 6000 8400 600 2220 1880 1460 2170 1420
GAS UA 14500 10200 5250 4500 600 2450 2560 2110 1650 14050 10350 5400 4500 7150 9650 600 2560 2110 1650 2280 1600
GAS ID 10200 6650 3400 2900 350 1710 1800 1480 1140 9800 6650 3400 2900 4200 6100 350 1730 1480 1140 1690 1140
GENERAL_CARGO PH 8000 5300 3150 2650 450 1900 1990 1660 1260 7650 5300 3150 2650 3950 4850 450 1900 1660 1260 1890 1260
GENERAL_CARGO IN 8800 6200 3600 3000 450 1790 1890 1530 1160 8550 6200 3600 2950 4500 5600 450 1840 1530 1160 1750 1160
GENERAL_CARGO CN 8350 5850 3400 2850 600 1840 1940 1600 1240 8100 5850 3400 2800 4300 5300 600 1890 1600 1240 1840 1210
GENERAL_CARGO UA 9200 6500 3750 3200 600 2090 2180 1790 1410 8900 6550 3850 3200 5150 6100 600 2180 1790 1410 1940 1360
GENERAL_CARGO ID 6500 4250 2450 2050 350 1460 1530 1260 970 6200 4250 2450 2050 3050 3850 350 1470 1260 970 1440 970
`

/**
 * Ties a ship size to its head count and its level of pay. The numbers in crew follow the order of
 * ranks, one for each of the 21, separated by single spaces. VLCC has "1 1 1 2 1 1 1 4 2 ...", so
 * it sails with two third officers, four able seamen and two ordinary seamen, 24 people in all. A
 * 0 leaves the rank out of the package, although payOf still knows its pay. A number missing at
 * the end does the same without any error, so a rank added to ranks needs a number here and an
 * amount in PAY at the same position.
 */
export interface Complement {
  /**
   * Has to match the first word of a line in PAY, or the package has no pay and so no crew.
   * Several sizes may share a type, and packagesFor keeps them in the order of the list. That
   * order matters: the sample enquiries take the first package of a type, which for TANKER is
   * PRODUCT and for GAS is PRESSURISED.
   */
  vesselType: string
  /**
   * Identifies the size by itself, since complementOf searches without the vessel type: a key used
   * under two types would always find the earlier one. That is why DRY_BULK has PANAMAX and
   * CONTAINER has PANAMAX_BOX. It must not contain a hyphen either, because complementIn takes
   * what stands before the first one in a packetId such as "VLCC-PH". After a key is renamed,
   * packet ids with the old one no longer find their factor, and pay is worked out at the usual
   * rate.
   */
  key: string
  /**
   * For display: neither this nor nameZh takes part in the pay, and a package carries the key as
   * vesselSpecific instead.
   */
  name: string
  nameZh: string
  /** Of the usual pay. */
  factor: number
  /** How many of each of `ranks`. */
  crew: string
}

/** What ships of a size sail with. */
export const complements: Complement[] = [
  {
    vesselType: 'DRY_BULK',
    key: 'HANDY_SUPRAMAX',
    factor: 1.0,
    name: 'Handysize to Ultramax, geared',
    nameZh: '灵便型至极限灵便型，带吊',
    crew: '1 1 1 1 0 1 0 4 2 1 1 1 1 0 0 0 1 3 0 1 1',
  },
  {
    vesselType: 'DRY_BULK',
    key: 'PANAMAX',
    factor: 1.02,
    name: 'Panamax and Kamsarmax',
    nameZh: '巴拿马型和卡姆萨尔型',
    crew: '1 1 1 1 0 1 0 3 2 1 1 1 1 0 0 0 1 3 0 1 1',
  },
  {
    vesselType: 'DRY_BULK',
    key: 'CAPESIZE',
    factor: 1.05,
    name: 'Capesize and Newcastlemax',
    nameZh: '好望角型和纽卡斯尔型',
    crew: '1 1 1 1 1 1 0 3 2 1 1 1 1 1 0 0 1 3 0 1 1',
  },
  {
    vesselType: 'CONTAINER',
    key: 'FEEDER',
    factor: 0.97,
    name: 'Feeder up to 2,000 TEU',
    nameZh: '2000箱以下支线船',
    crew: '1 1 1 1 0 1 0 3 1 1 1 1 0 1 0 0 1 2 0 1 1',
  },
  {
    vesselType: 'CONTAINER',
    key: 'PANAMAX_BOX',
    factor: 1.0,
    name: '2,000 to 5,100 TEU',
    nameZh: '2000至5100箱',
    crew: '1 1 1 1 0 1 0 4 1 1 1 1 1 1 0 0 1 3 0 1 1',
  },
  {
    vesselType: 'CONTAINER',
    key: 'LARGE_BOX',
    factor: 1.06,
    name: 'Above 5,100 TEU',
    nameZh: '5100箱以上',
    crew: '1 1 2 1 1 1 0 4 1 1 1 1 1 1 0 0 1 3 1 1 1',
  },
  {
    vesselType: 'TANKER',
    key: 'PRODUCT',
    factor: 1.0,
    name: 'Product tanker, MR and LR',
    nameZh: '成品油轮MR和LR型',
    crew: '1 1 1 1 0 1 1 3 2 1 1 1 1 1 0 0 1 3 0 1 1',
  },
  {
    vesselType: 'TANKER',
    key: 'AFRAMAX_SUEZMAX',
    factor: 1.03,
    name: 'Aframax and Suezmax',
    nameZh: '阿芙拉型和苏伊士型',
    crew: '1 1 1 1 1 1 1 3 2 1 1 1 1 1 0 0 1 3 0 1 1',
  },
  {
    vesselType: 'TANKER',
    key: 'VLCC',
    factor: 1.07,
    name: 'VLCC',
    nameZh: '超大型油轮',
    crew: '1 1 1 2 1 1 1 4 2 1 1 1 1 1 0 0 1 3 0 1 1',
  },
  {
    vesselType: 'CHEMICAL',
    key: 'COASTAL_CHEMICAL',
    factor: 0.88,
    name: 'Up to 10,000 DWT',
    nameZh: '1万载重吨以下',
    crew: '1 1 1 1 0 1 0 3 0 1 1 1 0 0 0 0 0 2 0 1 0',
  },
  {
    vesselType: 'CHEMICAL',
    key: 'STAINLESS',
    factor: 1.0,
    name: 'Stainless steel, 10,000 to 26,000 DWT',
    nameZh: '不锈钢，1万至2.6万载重吨',
    crew: '1 1 1 1 0 1 1 3 2 1 1 1 1 1 0 0 1 3 0 1 1',
  },
  {
    vesselType: 'CHEMICAL',
    key: 'PARCEL',
    factor: 1.06,
    name: 'Parcel tanker above 26,000 DWT',
    nameZh: '2.6万载重吨以上多票货船',
    crew: '1 2 1 1 0 1 1 4 2 1 1 1 1 1 0 0 1 3 0 1 1',
  },
  {
    vesselType: 'GAS',
    key: 'PRESSURISED',
    factor: 0.82,
    name: 'LPG, pressurised',
    nameZh: '全压式LPG船',
    crew: '1 1 1 1 0 1 0 3 0 1 1 1 0 0 0 0 0 3 0 1 1',
  },
  {
    vesselType: 'GAS',
    key: 'REFRIGERATED',
    factor: 1.0,
    name: 'LPG and ammonia, refrigerated',
    nameZh: '冷冻式LPG和液氨船',
    crew: '1 1 1 1 0 1 1 3 2 1 1 1 1 1 1 0 1 3 0 1 1',
  },
  {
    vesselType: 'GAS',
    key: 'LNG',
    factor: 1.24,
    name: 'LNG',
    nameZh: '液化天然气船',
    crew: '1 1 2 1 1 1 0 5 1 1 1 2 1 1 1 0 1 3 0 1 2',
  },
  {
    vesselType: 'GENERAL_CARGO',
    key: 'COASTER',
    factor: 0.82,
    name: 'Coaster up to 5,000 DWT',
    nameZh: '5000载重吨以下近海船',
    crew: '1 1 1 0 0 0 0 2 0 1 0 0 0 0 0 0 0 1 0 1 0',
  },
  {
    vesselType: 'GENERAL_CARGO',
    key: 'MULTIPURPOSE',
    factor: 1.04,
    name: 'Multipurpose and heavy lift',
    nameZh: '多用途船和重吊船',
    crew: '1 1 1 1 0 1 0 4 1 1 1 1 0 1 0 0 1 2 0 1 0',
  },
]
