/** As brokers call such ships; sector; ship type; and what a charterer chooses within the sector. */
const TYPES = `
capesize;DRY BULK;Bulk Carrier;Bulk Carrier
newcastlemax;DRY BULK;Bulk Carrier;Bulk Carrier
kamsarmax;DRY BULK;Bulk Carrier;Bulk Carrier
panamax;DRY BULK;Bulk Carrier;Bulk Carrier
postpanamax;DRY BULK;Bulk Carrier;Bulk Carrier
supramax;DRY BULK;Bulk Carrier;Bulk Carrier
ultramax;DRY BULK;Bulk Carrier;Bulk Carrier
handysize;DRY BULK;Bulk Carrier;Bulk Carrier
heavylift;DRY BULK;Heavy - Lift;Heavy Load Carrier
coaster;DRY BULK;General Cargo;General Cargo Ship
multipurpose12;DRY BULK;Multi - Purpose;General Cargo Ship
multipurpose17;DRY BULK;Multi - Purpose;General Cargo Ship
multipurpose8;DRY BULK;General Cargo;General Cargo Ship
vlcc;TANKER;VLCC;Crude Oil Tanker
suezmax;TANKER;Crude Oil Tanker;Crude Oil Tanker
aframax;TANKER;Crude Oil Tanker;Crude Oil Tanker
lr2;TANKER;Product Tanker;Products Tanker
lr1;TANKER;Product Tanker;Products Tanker
mr;TANKER;Product Tanker;Products Tanker
mr1;TANKER;Product Tanker;Products Tanker
asphalt;TANKER;Oil Tanker;Asphalt/Bitumen
chemical20;CHEMICAL;Chemical Tanker;IMO2
chemical13;CHEMICAL;Oil / Chemical Tanker;IMO2
chemical25;CHEMICAL;Chemical Tanker;IMO2
chemical33;CHEMICAL;Chemical Tanker;IMO2
chemical7;CHEMICAL;Oil / Chemical Tanker;IMO2
vlgc;GAS;VLGC;LPG
mgc;GAS;LPG - Fully Refrigerated;LPG
lpgpress;GAS;LPG - Fully Pressurized;LPG
ethylene;GAS;LPG - Ethylene Gas Carrier;LPG
lng;GAS;LNG;LNG
feeder;CONTAINER;Container;Ocean Going
subpanamax;CONTAINER;Container;Ocean Going
panamaxbox;CONTAINER;Container;Ocean Going
psv;OFFSHORE;Platform Supply Vessel(PSV);Any
ahts;OFFSHORE;AHTS;Any
asdtug;OFFSHORE;Tug;Any
crewboat;OFFSHORE;Crew Boat;Any
ropax;PASSENGER;Ferry;Any
motoryacht;YACHT;Yacht;Motor
sailingyacht;YACHT;Yacht;Sailing
`

/**
 * Sister ships: type; length, breadth, depth and draught in metres; speed in ballast; and what they hold: cubic metres,
 * of container ships TEU, of yachts and ferries guests, and of tugs their pull in tonnes.
 */
const DESIGNS = `
cape180;capesize;292;45;24.8;18.2;14.5;199500
ncm208;newcastlemax;299.95;50;25;18.5;14.5;224700
kmx82e;kamsarmax;229;32.26;20.05;14.45;14;97100
pmx76;panamax;225;32.26;19.39;14.14;14;89700
kmx82;kamsarmax;228.99;32.26;20.05;14.43;14;95800
pp93;postpanamax;229.2;38;20.7;14.9;14;110300
smx57;supramax;189.99;32.26;18;12.8;13.5;71600
smx58;supramax;189.99;32.26;18;12.83;14;72700
umx63;ultramax;199.9;32.26;18.5;13.3;14;81600
umx61;ultramax;199.98;32.24;18.6;13;14;77700
smx53;supramax;190;32.26;17;12.02;13.5;67700
hs28;handysize;169.37;27.2;13.6;9.82;13.5;37300
hs32;handysize;176.8;28.4;14.1;9.9;13.5;42700
hs39;handysize;179.95;30;15;10.55;13.5;50200
hs34;handysize;180;28.4;14.7;10.15;13.5;45400
hl12;heavylift;152.6;25.2;13.8;8.1;16;18200
gc37;coaster;89.98;13.6;7.2;5.45;12;5250
mpp12;multipurpose12;138.1;21.4;11;8;15;15950
mpp17;multipurpose17;143.1;22.8;13.3;9.7;15.5;21000
gc82;multipurpose8;118;16.2;9.1;7.1;12.5;10450
vlcc319;vlcc;336;60;29.5;22.5;14.5;349500
vlcc306;vlcc;333;60;29.8;22.3;15;339800
suez158;suezmax;274.2;48;23.2;17.15;14.5;173900
afra115;aframax;249.9;44;21.2;14.9;14.5;124700
afra105;aframax;243.8;42;21.3;14.92;14.5;117900
lr2;lr2;249.9;44;21;14.9;14.5;126200
lr1;lr1;228.6;32.26;20.9;14.45;14.5;82200
mr50e;mr;183;32.2;19.1;13.3;14;53900
mr50;mr;183;32.2;19.1;13.3;14.5;53700
mr37;mr1;182.6;27.4;16.7;11.25;14.5;41600
asph;asphalt;133.6;21;11.6;7.6;13;10900
chem20;chemical20;145.5;23.7;13.35;9.7;14;21800
chem13;chemical13;128.6;20.4;11.5;8.7;13.5;14100
chem25;chemical25;159.6;25.6;15.6;10.15;14.5;29100
chem33;chemical33;170;28;16.4;11;14.5;37200
chem7;chemical7;112;16.9;8.9;7;13;7500
vlgc84;vlgc;225.8;36.6;22;11.9;16.5;84000
mgc38;mgc;180;29.2;18.2;10.4;16;38000
fp35;lpgpress;96;15;7;5.4;13;3500
sr12;ethylene;146;21.4;13.5;8.6;15.5;12000
lng174;lng;293.2;45.8;26.2;11.5;17;174000
lng155;lng;288;44.2;26;11.5;17.5;155000
c1100;feeder;149.5;23.4;11.8;8.6;18.5;1118
c1800;feeder;172;28.4;14.2;9.5;18.5;1808
c2700;subpanamax;215.5;29.8;16.7;11.5;21.5;2702
c4250;panamaxbox;260.05;32.25;19.3;12.6;23.5;4253
psv47;psv;87.9;19;8;6.6;12.5;
ahts5;ahts;59.25;14.95;6.1;4.95;12;66
tug80;asdtug;32;12.4;5.4;4.3;13;82
crew42;crewboat;41.5;8.2;4;2;25;70
ropax;ropax;176;25.8;9.3;6.4;21;1400
yacht50;motoryacht;49.9;9.3;4.4;2.75;12.5;10
yacht38;motoryacht;37.6;7.9;3.8;2.4;11.5;10
ketch31;sailingyacht;31.2;7.1;6.6;4.1;9.5;8
catamaran24;sailingyacht;23.9;11.2;2.7;1.7;9;10
`

/**
 * Name; IMO number; flag; year and country of building; deadweight; class; design; the port that it comes from; where and in
 * how many days it will be free; for which charters; and the beginning of its owner's name.
 */
const SHIPS = `
EVANTHIS;3034662;GR;2012;KR;179880;N;cape180;AUPHE;CNRZH;0;ALL;Thymari
KURENAI ORE;3035032;PA;2014;JP;181460;S;cape180;AUHPT;KRKAN;4;VC;Yukimine
HAI YUE JIN CHENG;3035408;HK;2019;CN;208320;M;ncm208;CNTAO;SGSIN;4;ALL;Lanting
STORHAMMER;3035771;LR;2011;KR;176950;N;cape180;ZARCB;NLRTM;9;VC;Sundbakken
PANORMITIS K;3036141;MH;2017;CN;180390;M;cape180;AUPHE;CNTAO;16;TC;Thymari
HARGATE DAWN;3036517;SG;2020;CN;82040;N;kmx82e;AUNTL;CNNGB;1;ALL;Heather
KAPETAN STAMATIS P;3036880;GR;2006;JP;76620;S;pmx76;IDBPN;PHMNL;3;VC;Thymari
SAGAR MADHURI;3037250;IN;2010;JP;82150;M;kmx82;ZARCB;INKRI;0;VC;Monsoon
MARAL BEGUM;3037626;MH;2009;JP;82570;N;kmx82;ZARCB;PKKHI;8;ALL;Monsoon
HENG XIANG 98;3037999;CN;2012;CN;92860;M;pp93;AUNTL;VNCLN;7;ALL;Lanting
ANTHIMOS L;3038369;MT;2018;KR;81750;N;kmx82e;BRSSZ;ESALG;10;VC;Thymari
FAIRLIE MOSS;3038735;CY;2005;JP;75880;S;pmx76;UAODS;EGALY;11;ALL;Heather
SHIRATAKI;3039105;JP;2021;JP;82310;S;kmx82e;USMSY;JPKSM;4;ALL;Yukimine
TRUONG GIANG 68;3039478;VN;2010;CN;56720;M;smx57;IDBPN;VNSGN;2;ALL;Monsoon
DING YUN 6;3039844;HK;2009;JP;58680;S;smx58;PHMNL;CNFAN;6;VC;Lanting
WAVENEY CROSS;3040219;GB;2016;CN;63510;N;umx63;OMSLL;INIXY;8;ALL;Heather
KAPTAN SUAT B;3040582;TR;2011;CN;56950;M;smx57;RUNVS;SAJED;9;ALL;Incirli
SINDHU TARANGINI;3040958;IN;2012;JP;58110;S;smx58;SGSIN;INVTZ;5;TC;Monsoon
OHMIYA GRACE;3041328;PA;2018;JP;61280;S;umx61;CAVAN;KRPUS;17;ALL;Yukimine
ELDERMERE;3041691;SG;2020;CN;63620;N;umx63;BEANR;BRPNG;26;VC;Heather
ZEPHYRIA M;3042061;MH;2007;JP;52680;S;smx53;INMUN;SNDKR;17;ALL;Thymari
LANGENESS TRADER;3042437;PT;2015;CN;63290;N;umx63;USBAL;DEHAM;21;TC;Sundbakken
THEOKTISTI;3042803;CY;2013;JP;61360;N;umx61;UAODS;EGDAM;12;VC;Thymari
KAPTAN HALIDE;3043170;TR;2008;JP;28340;M;hs28;UAODS;GRPIR;9;ALL;Incirli
SIERRA HUAYLAS;3043546;PA;2010;CN;32490;M;hs32;CLSAI;PECLL;23;ALL;Incirli
TASMAN WATTLE;3043912;SG;2017;CN;38920;N;hs39;CNSHA;AUBNE;14;VC;Heather
HEIDMOOR;3044289;LR;2011;KR;34450;N;hs34;NLRTM;PLGDN;5;ALL;Sundbakken
SAZANAMI BAY;3044655;PA;2019;JP;39230;S;hs39;NZTRG;JPOSA;17;ALL;Yukimine
MINH CHAU STAR;3045025;VN;2009;CN;32180;M;hs32;PHMNL;VNSGN;12;ALL;Monsoon
SELAT MUTIARA 5;3045398;ID;2012;JP;28410;M;hs28;SGSIN;IDJKT;9;TC;Monsoon
CORRAN NARROWS;3045764;GB;2012;KR;34780;N;hs34;NLAMS;IEDUB;3;VC;Heather
STAVERSE MACHT;3046134;NL;2011;CN;12480;N;hl12;BEANR;CNSHA;14;ALL;Sundbakken
GRIMHILD;3046500;NO;2014;CN;12560;N;hl12;DEHAM;KRPUS;30;VC;Sundbakken
LISELOTTE V;3046873;NL;2008;NL;3840;N;gc37;DEHAM;SESTO;2;ALL;Sundbakken
OSTEKADE;3047243;DE;2012;CN;12540;N;mpp12;ESBCN;DEHAM;11;TC;Sundbakken
TIAN QI YONG AN;3047619;CN;2016;CN;17260;M;mpp17;CNSHA;JPYOK;15;ALL;Lanting
KAPTAN RECAI;3047982;TR;2009;TR;8180;M;gc82;RUNVS;TRIST;5;VC;Incirli
ELAIA PRIDE;3048352;LR;2020;KR;319200;N;vlcc319;SAJUB;KRYOS;0;VC;Thymari
ASTRAPI;3048728;MH;2010;KR;306120;N;vlcc306;SAJUB;SGSIN;5;ALL;Thymari
TINDESUND;3049095;NO;2017;KR;157620;N;suez158;NGLOS;ESALG;7;VC;Sundbakken
KERAMOTI;3049461;GR;2013;KR;115320;N;afra115;MXVER;USHOU;8;VC;Thymari
SHIOSAI VOYAGER;3049837;PA;2009;JP;105280;S;afra105;SGSIN;AEFJR;24;TC;Yukimine
MARIS THEKLA;3050202;MT;2019;KR;112900;N;lr2;SADMM;INMUN;10;VC;Thymari
QIAN TANG ZHI XING;3050575;HK;2011;CN;74480;M;lr1;INMUN;KEMBA;9;ALL;Lanting
GALLOWHOPE;3050941;SG;2019;KR;49880;N;mr50e;NLAMS;USMSY;6;VC;Heather
VLIESTROOM;3051311;NL;2012;KR;50360;N;mr50;NLAMS;GBIMM;8;VC;Sundbakken
AOI HORIZON K;3051684;PA;2021;JP;50120;S;mr50e;KRUSN;JPYOK;10;ALL;Yukimine
GADING PERSADA;3052054;ID;2013;KR;49760;M;mr50;KRUSN;SGSIN;17;TC;Monsoon
KOIVUSAARI;3052420;FI;2008;KR;37180;N;mr37;NLRTM;SEGOT;7;VC;Sundbakken
PITCHCOMBE;3052793;SG;2015;CN;10480;M;asph;SGSIN;IDJKT;3;ALL;Heather
CAMELLIA ISEJI;3053163;PA;2013;JP;19920;S;chem20;INMUN;SGSIN;3;ALL;Yukimine
BENGARA;3053539;MY;2010;CN;13060;M;chem13;MYPKG;VNSGN;4;VC;Monsoon
STEINHOLMEN;3053905;NO;2016;JP;25360;N;chem25;SGSIN;INMAA;12;ALL;Sundbakken
AZUSA FORTE;3054272;PA;2018;JP;33640;S;chem33;KRUSN;CNNGB;12;VC;Yukimine
CORDILLERA ALBA;3054648;LR;2012;KR;33410;N;chem33;USHOU;JPCHB;22;ALL;Incirli
MAR DE ARENTEIRO;3055018;PT;2011;JP;19880;S;chem20;MACAS;ESHUV;18;ALL;Incirli
HANBIT ORCHID;3055381;KR;2014;KR;7020;M;chem7;CNZJG;KRINC;2;VC;Monsoon
NEVZAT AKIN;3055757;TR;2009;TR;6980;M;chem7;UAODS;TRIST;6;VC;Incirli
XIN YU HAI TANG;3056127;CN;2012;CN;19760;M;chem20;KRUSN;CNZJG;17;TC;Lanting
HAYATE FLORA;3056490;PA;2020;JP;54660;S;vlgc84;USHOU;PABLB;20;VC;Yukimine
BEAUFORT BORA;3056866;SG;2016;KR;54490;N;vlgc84;USHOU;KRYOS;27;TC;Heather
NILAYA AMBER;3057236;IN;2015;KR;29480;N;mgc38;SAJUB;INMUN;9;ALL;Monsoon
CAM TU GAS;3057602;VN;2006;JP;3690;S;fp35;THLCH;VNSGN;3;ALL;Monsoon
ETHELBURGA;3057975;LR;2013;CN;11480;N;sr12;KRYOS;TWKHH;6;VC;Heather
NORDLYSA;3058345;NO;2021;KR;93240;N;lng174;USHOU;BEZEE;9;ALL;Sundbakken
KUROTSUKI;3058711;BS;2010;KR;84120;N;lng155;AUDRW;JPTYO;15;TC;Yukimine
TELUK SAWAH;3059088;ID;2008;CN;13720;M;c1100;SGSIN;IDSUB;6;TC;Monsoon
CHUAN YUN LAN HUA;3059454;HK;2019;CN;23260;M;c1800;CNSHA;HKHKG;12;TC;Lanting
VIERLANDE;3059820;LR;2007;DE;37570;N;c2700;SGSIN;LKCMB;19;TC;Sundbakken
ARGENTIERA;3060192;MT;2009;KR;50780;N;c4250;INNSA;AEJEA;21;TC;Incirli
SKARVBERG;3060568;NO;2014;NO;4720;N;psv47;NOBGO;GBABD;4;TC;Sundbakken
HAVSULA;3060934;NO;2011;NO;4690;N;psv47;GBABD;NOSVG;6;TC;Sundbakken
TELUK KENCANA 3;3061304;MY;2013;CN;1340;M;ahts5;SGSIN;MYLBU;8;TC;Monsoon
KALYONCU 12;3061677;TR;2021;TR;245;N;tug80;AEFJR;AEDXB;22;TC;Incirli
BURUNG CAMAR 9;3062047;ID;2016;ID;108;M;crew42;MYLBU;MYMYY;5;TC;Monsoon
MYRTIDIOTISSA;3062413;GR;2003;IT;5720;N;ropax;CYLMS;GRPIR;14;TC;Thymari
LADY OTTILIE;3062786;MT;2018;IT;125;N;yacht50;ESPMI;ESBCN;41;TC;White Awning
SEVEN SUNDAYS;3063156;GB;2012;NL;85;N;yacht38;ITGOA;MCMON;33;TC;White Awning
THISTLEDOWN OF FOWEY;3063522;MT;2009;FI;37;M;ketch31;GRPIR;MTMAR;50;TC;White Awning
BARLOVENTO BLUE;3063895;BS;2019;FR;31;M;catamaran24;BSNAS;AGANU;12;TC;White Awning
`

/**
 * Splits a table into rows of text cells. Trimming removes the line breaks at both ends of the
 * template; without it an empty first row would reach `shipOf`, which throws on it. Cells
 * themselves are not trimmed, so a space beside a semicolon would become part of a key and the
 * lookup would miss. A semicolon at the end of a row gives an empty last cell.
 */
const cellsOf = (table: string) =>
  table
    .trim()
    .split('\n')
    .map((row) => row.split(';'))

/** What brokers ask of a ship. */
export interface Hull {
  /** "kamsarmax" */
  type: string
  /** As of `DESIGNS`. */
  space: number
  /** In ballast. */
  speed: number
}

/**
 * Looks up the sector and kinds by the first cell of `TYPES`: "vlcc" gives sector "TANKER", ship
 * type "VLCC" and subtype "Crude Oil Tanker". The value type includes undefined, so users have to
 * handle a type that is not in the table. If a type were listed twice, the later row would win.
 */
export const hullTypes: Record<string, { sector: string; shipType: string; subType: string } | undefined> =
  Object.fromEntries(
    cellsOf(TYPES).map(([type, sector = '', shipType = '', subType = '']) => [
      type,
      { sector, shipType, subType },
    ]),
  )

/**
 * Keyed by the first cell of `DESIGNS`, the name by which rows of `SHIPS` refer to a design. What
 * brokers ask for goes into `hull`, while the measurements stay beside it. Sister ships share one
 * entry: EVANTHIS and KURENAI ORE are both "cape180". `shipOf` copies only the top level, so both
 * ships hold the very same `hull` object, and changing it for one would change it for the other.
 */
const designs = new Map(
  cellsOf(DESIGNS).map(([design = '', type = '', ...figures]) => {
    // The order must match the columns of `DESIGNS`. For "cape180" this gives length 292, breadth
    // 45, depth 24.8, draught 18.2, speed 14.5 and space 199500. The defaults cover only missing
    // cells; text that is not a number becomes NaN. The row of "psv47" ends in a semicolon, so its
    // empty last cell turns into a space of 0. Space has no single unit: 1118 for "c1100" counts
    // TEU, so it can't be compared across types.
    const [length = 0, breadth = 0, depth = 0, draught = 0, speed = 0, space = 0] = figures.map(Number)
    return [design, { hull: { type, space, speed }, length, breadth, depth, draught }]
  }),
)

/**
 * `as const` keeps the literal types, so the search in `shipOf` yields one of these three values
 * and not just any string.
 */
const CHARTERS = ['VC', 'TC', 'ALL'] as const

/**
 * Keys are the letters in the seventh column of `SHIPS`. A letter without an entry leaves the
 * ship's `className` undefined, whereas an unknown design stops the loading.
 */
const BUREAUS: Record<string, string | undefined> = {
  N: 'Northline Register',
  M: 'Meridian Class',
  S: 'Seven Capes Register',
}

/**
 * Turns one row of `SHIPS` into a ship by following two links: the row names a design, and the
 * design names a type. KAPETAN STAMATIS P has "pmx76", which is a "panamax", which belongs to "DRY
 * BULK". It runs for every row while the module loads, so one bad row makes the import fail. Ports
 * stay as codes and the owner as the beginning of a name; neither is looked up here.
 */
function shipOf([name = '', imo = '', flag = '', year, builtIn = '', deadweight, ...rest]: string[]) {
  // Continues with the seventh cell, so both patterns together must follow the column order of
  // `SHIPS`. For HARGATE DAWN these are "N", "kmx82e", "AUNTL", "CNNGB", "1", "ALL" and "Heather".
  // The cells without a default are converted or matched further down.
  const [bureau = '', design = '', from = '', openPort = '', openDay, charteringType, owner = ''] = rest
  const sister = designs.get(design)
  const kind = hullTypes[sister?.hull.type ?? '']
  // Covers both a design missing from `DESIGNS` and a design whose type is missing from `TYPES`.
  // Without it, spreading undefined would add nothing and the ship would silently lack its hull or
  // sector. The message carries the ship's name, which is the first cell of the row concerned.
  if (!sister || !kind) throw new Error(`Unknown design: ${name}`)
  // Later keys win, so a field added to a design or type replaces an equally named one above the
  // spreads, but not one below them. EVANTHIS comes out with year 2012, deadweight 179880, length
  // 292, `hull.space` 199500 and class "Northline Register". `openDay` is a number of days and not
  // a date; her 0 means free at once. A charter that is not in `CHARTERS` counts as "ALL".
  return {
    name,
    imo,
    flag,
    builtIn,
    from,
    openPort,
    owner,
    ...kind,
    ...sister,
    year: Number(year),
    deadweight: Number(deadweight),
    openDay: Number(openDay),
    charteringType: CHARTERS.find((type) => type === charteringType) ?? 'ALL',
    className: BUREAUS[bureau],
  }
}

/** Ships that look for a cargo. */
export const openShips = cellsOf(SHIPS).map(shipOf)
