/*
 * Holds the jobs that have been posted, starting with samples read from a table of text lines.
 * `sampleOf` turns a line into a `Job`, and the position of the line decides who has posted it,
 * how long it is open and whether it is closed. Dates are reckoned from the current day, so the
 * samples do not grow old in the source. The `jobs` list is shared state: the job board adds to
 * it, removes from it and changes its entries in place.
 */
import type { JobForm } from '@/crewing/jobs/records'
import { DAY } from '../market/times'
import { countryOf } from '../records/countries'
import { sampleId, sampleList } from '../records/lists'
import { accounts, findUser } from '../records/users'
import { dayFromToday } from './inLanguage'

/**
 * A job as it is kept: the form that the poster fills in, and what the board itself keeps about
 * it. The board takes `userId`, `jobDescZh`, `expiresAt` and `isClosed` out before it sends a
 * job's details.
 */
export interface Job extends JobForm {
  /**
   * Samples get theirs from their position, posted jobs from `newId`. It is text, and the board
   * compares it strictly.
   */
  id: string
  /** Who has posted it. */
  userId: string
  /**
   * Comes with the samples only. The board clears it when a job is edited, as the old translation
   * would no longer match the new description.
   */
  jobDescZh?: string
  /**
   * Milliseconds, as `Date.now()` gives them. Whether a job has expired is not stored but worked
   * out from this at each request, so nothing has to run when the time is up.
   */
  expiresAt: number
  /** How often it may still be extended. */
  extend: number
  /**
   * Missing in a newly posted job, which counts as not closed. Once set it outweighs the date: a
   * closed job is listed as closed even if its time has run out too.
   */
  isClosed?: boolean
}

/** For how long a job is open, and by how much it can be extended. */
export const OPEN_FOR = 30 * DAY

/** Rank; vessel type; nationality; day of joining; least and highest salary; negotiable; US visa; what it is about. */
const SAMPLES = `
ABLE_SEAMAN;TANKER;PH;9;1810;1980;0;0;Product tanker, 37,000 DWT. Baltic run with ice in season, thick jackets provided.;成品油轮，37000载重吨。波罗的海航线，冰期作业，提供厚防寒服。
ABLE_SEAMAN;DRY_BULK;ID;5;1270;1390;0;0;Supramax, 58,000 DWT. Two places. Crane drivers are paid 150 a month more.;超灵便型，58000载重吨。两个名额。会开克令吊每月加150美元。
THIRD_OFFICER;CHEMICAL;TR;4;3400;3700;0;0;Coastal, 7,000 DWT. Black Sea and Marmara, short hops and many berths.;近海型，7000载重吨。黑海和马尔马拉海，航程短、靠泊多。
ELECTRO_TECHNICAL_OFFICER;TANKER;UA;13;6450;7050;0;1;LR2, 112,000 DWT. Tank radar, inert gas controls and a stubborn crane. Spare parts are on board.;LR2型成品油轮，112000载重吨。负责液位雷达、惰气控制系统和一台老出故障的吊机，备件已在船。
SECOND_ENGINEER;CHEMICAL;UA;25;9600;10500;1;1;Parcel tanker, 33,600 DWT. Nitrogen plant and thermal oil boiler. Course for the engine type paid by us.;多票货船，33600载重吨。制氮机和导热油锅炉。公司承担主机机型培训费用。
CHIEF_OFFICER;CHEMICAL;IN;19;9050;9900;1;1;Stainless, 19,900 DWT. Acids, vegetable oils and solvents. Every wall wash report is read at the office.;不锈钢化学品船，19900载重吨。酸类、植物油和溶剂。壁洗结果公司会仔细审阅。
BOSUN;DRY_BULK;PH;7;1920;2100;0;0;Ultramax, 63,000 DWT. Must be at home with cranes and grabs, and able to lead four young seamen.;极限灵便型，63000载重吨。须熟练操作吊机和抓斗，能带领四名年轻水手。
FITTER;DRY_BULK;IN;8;1860;2030;0;0;Capesize, 177,000 DWT. Welding in all positions will be tested before joining: 6G plate and pipe.;好望角型，177000载重吨。上船前测试全位置焊接，包括6G管板。
FITTER;CHEMICAL;PH;12;2120;2310;0;0;Stainless, 19,900 DWT. Stainless welding with argon, certificate needed.;不锈钢化学品船，19900载重吨。不锈钢氩弧焊，须持证。
CHIEF_ENGINEER;GAS;IN;50;16400;17900;1;1;LNG, 174,000 m³. Two-stroke gas engines, reliquefaction. Ten weeks on, ten off.;液化天然气船，174000立方米。双冲程燃气主机，带再液化。十周轮换制。
CHIEF_COOK;CONTAINER;IN;9;1800;1970;0;0;2,700 TEU. Crew of five nations. Vegetarian dishes every day.;2700箱。五国船员，每天须有素食。
CHIEF_ENGINEER;TANKER;IN;35;11900;13000;1;1;VLCC, 319,000 DWT. Steam-driven cargo pumps and scrubber. Twelve weeks on, twelve weeks off after the first contract.;超大型油轮，319000载重吨。蒸汽货油泵和脱硫塔。首个合同后实行12周轮换。
CHIEF_ENGINEER;GENERAL_CARGO;UA;6;7500;8200;1;0;Coaster, 3,800 DWT. One engineer on board, and that is you. North Sea and Baltic.;近海杂货船，3800载重吨。全船仅一名轮机员，就是您。北海和波罗的海航线。
ORDINARY_SEAMAN;DRY_BULK;PH;10;1270;1390;0;0;Handysize, 32,000 DWT. First ship possible. Bring boots that fit, we supply the rest.;灵便型，32000载重吨。首次上船亦可。请自备合脚工鞋，其余由公司提供。
CHIEF_OFFICER;TANKER;IN;16;8650;9450;1;1;MR, 50,000 DWT. Clean products, six grades at a time. Tank cleaning plan is yours from day one.;MR型成品油轮，50000载重吨。清洁油品，最多六票货，洗舱计划由您全权负责。
MASTER;DRY_BULK;IN;18;9600;10500;1;1;Kamsarmax, 82,000 DWT. Joins at Singapore, handover of three days. We look for two contracts in command and a calm hand with port state control.;卡姆萨尔型，82000载重吨。新加坡上船，交接三天。要求两个合同以上船长资历，能从容应对港口国检查。
GAS_ENGINEER;GAS;IN;22;8600;9400;1;1;Ethylene, 12,000 m³. Cascade plant down to -104 °C. Patience is worth more than speed.;乙烯船，12000立方米。复叠式制冷至-104℃，耐心比速度更重要。
CHIEF_OFFICER;GENERAL_CARGO;CN;18;5750;6250;1;0;Multipurpose, 17,200 DWT. Steel, towers and machinery. Lashing calculations on the computer and a torch in the hand.;多用途船，17200载重吨。钢材、塔筒和设备。会用软件算绑扎，也要下舱检查。
OILER;CONTAINER;ID;3;1300;1420;0;0;Feeder, 1,100 TEU. Prompt, joins at Surabaya.;支线船，1100箱。即期，泗水上船。
CHIEF_OFFICER;DRY_BULK;PH;12;5800;6300;1;1;Ultramax, 63,000 DWT. Grain and fertiliser trade, so hold cleaning is half the job. Promotion to master within two contracts for the right person.;极限灵便型，63000载重吨。主运粮食和化肥，洗舱工作占一半。合适人选两个合同内可升船长。
SECOND_OFFICER;CONTAINER;PH;11;3550;3850;0;1;Panamax, 4,250 TEU. Stowage and dangerous goods lists are part of your watch.;巴拿马型，4250箱。配载和危险品清单由您负责。
PUMPMAN;TANKER;PH;6;2170;2360;0;1;MR, 50,000 DWT. Deepwell pumps, seals changed by your own hands before.;MR型成品油轮，50000载重吨。深井泵，须亲手更换过机械密封。
SECOND_OFFICER;DRY_BULK;PH;9;3400;3700;0;0;Supramax, 57,000 DWT. Navigating officer, electronic charts without paper. Joins at Chittagong anchorage.;超灵便型，57000载重吨。负责航海，全电子海图。吉大港锚地上船。
CHIEF_ENGINEER;DRY_BULK;UA;24;9700;10600;1;1;Panamax, 76,000 DWT. Older ship with a good engine. Docking falls into this contract, with a bonus for budget and time.;巴拿马型，76000载重吨。船龄较大但主机良好。合同期内进坞，按预算和工期发奖金。
OILER;DRY_BULK;PH;11;1680;1830;0;0;Kamsarmax, 82,000 DWT. Watch-keeping engine room at night in port, otherwise day work.;卡姆萨尔型，82000载重吨。在港夜间值班，其余为日班。
SECOND_OFFICER;TANKER;UA;21;4750;5200;0;1;Suezmax, 158,000 DWT. West Africa and Mediterranean, security drill every month.;苏伊士型，158000载重吨。西非和地中海航线，每月保安演习。
THIRD_OFFICER;DRY_BULK;CN;15;3050;3300;0;0;Capesize, 180,000 DWT. First-time third officers welcome if they did their cadetship with bulk carriers.;好望角型，180000载重吨。欢迎在散货船完成实习的新任三副。
SECOND_ENGINEER;DRY_BULK;PH;14;5800;6300;1;0;Handysize, 39,000 DWT. Electronic engine, two turbocharger overhauls planned. Experience with ballast water treatment needed.;灵便型，39000载重吨。电控主机，计划两次增压器大修。须熟悉压载水处理装置。
MASTER;GAS;HR;45;15650;17050;1;1;VLGC, 84,000 m³. Dual-fuel ship, training at the maker's for one week before joining.;超大型液化气船，84000立方米。双燃料船，上船前在制造厂培训一周。
THIRD_ENGINEER;TANKER;CN;17;4250;4650;0;0;LR1, 74,500 DWT. Purifiers and generators are yours. English enough for the inspector's questions.;LR1型成品油轮，74500载重吨。主管分油机和发电机。英语须能应对检查提问。
MASTER;CHEMICAL;PH;28;11700;12800;1;1;Stainless, 25,400 DWT. Up to 20 parcels, four ports in a week. You should sleep when you can.;不锈钢化学品船，25400载重吨。多达20票货，一周四港，要会抓紧时间休息。
MASTER;CONTAINER;CN;14;9650;10550;1;0;Feeder, 1,800 TEU. Shanghai, Haiphong, Manila, Shanghai, every ten days. Pilot exemption helps.;支线船，1800箱。上海、海防、马尼拉、上海，十天一班。有引航豁免者优先。
SECOND_ENGINEER;GENERAL_CARGO;ID;15;4150;4550;1;0;Multipurpose, 12,500 DWT. Medium-speed engine, shaft generator, two cranes of 80 t.;多用途船，12500载重吨。中速机、轴带发电机、两台80吨吊机。
CHIEF_COOK;DRY_BULK;CN;20;1860;2030;0;0;Newcastlemax, 208,000 DWT. Crew of 22, Chinese and Filipino kitchen. Good bread keeps a good ship.;纽卡斯尔型，208000载重吨。船员22人，中菲混合餐。面包做得好，船上气氛就好。
MASTER;TANKER;IN;30;12300;13450;1;1;Aframax, 115,000 DWT. Oil-major matrix: two years in rank and in type. Ship-to-ship transfers off the Gulf and Malaysia.;阿芙拉型，115000载重吨。须符合大石油公司资历要求：本职务、本船型各两年。常做波斯湾和马来西亚过驳。
ELECTRO_TECHNICAL_OFFICER;CONTAINER;UA;23;5700;6200;0;1;9,000 TEU. 1,400 reefer plugs, mostly full northbound. A second electrician sails in the fruit season.;9000箱。1400个冷藏插座，北行基本满载。水果季增派一名电工。
DECK_CADET;GENERAL_CARGO;PH;26;440;480;0;0;Multipurpose, 12,500 DWT. Two places for graduates. Record book is checked every month by the master himself.;多用途船，12500载重吨。招收两名毕业生，船长每月亲自检查实习记录簿。
ABLE_SEAMAN;GAS;IN;10;1760;1930;0;0;Mid-size gas carrier, 38,000 m³. Ammonia cargoes: breathing apparatus drill every week, and we mean it.;中型液化气船，38000立方米。运输液氨：每周呼吸器演练，严格执行。
MASTER;GENERAL_CARGO;PL;33;9300;10150;1;1;Heavy lift, 12,500 DWT. Lifts of 900 t in tandem. You sign the ballast plan, so you should enjoy stability books.;重吊船，12500载重吨。双吊900吨作业，压载方案由您签字，须精通稳性。
CHIEF_OFFICER;GAS;ID;8;5600;6100;1;0;LPG pressurised, 3,500 m³. Coastal trade in South-East Asia, home by short flights.;全压式LPG船，3500立方米。东南亚沿海航线，回家航班短。
`

/**
 * The lines are dealt out to these accounts in turn, so the order matters. With five posters, the
 * line at index 6 goes to index 6 % 5 = 1, the supplier. With 40 lines each of them gets eight
 * jobs.
 */
const POSTERS = [accounts.buyer, accounts.supplier, accounts.both, accounts.cargoOwner, accounts.manning]

/**
 * Reads one line of the table. The index matters as much as the text: it gives the id, the poster
 * and the state, so a line put in the middle changes all three for the lines below it, while one
 * added at the end leaves the others as they are.
 */
function sampleOf(line: string, index: number): Job {
  // Fields are told apart by semicolons alone, so neither description may contain one; commas are
  // fine. The first line gives ABLE_SEAMAN, TANKER, PH, day 9 and a salary from 1810 to 1980. The
  // day has to be there: without it the number is NaN, and making a date of that throws.
  const [rankValueId = '', vesselTyId = '', flag = '', joining, least = '', highest, ...rest] =
    line.split(';')
  // The two marks are the texts "0" and "1". They are compared with "1" further down, because the
  // text "0" would count as true.
  const [negotiable, visa, jobDesc = '', jobDescZh] = rest
  // The last three of each poster have run out, were extended before that, and are closed.
  const place = Math.floor(index / POSTERS.length)
  // `place` is the job's number among those of its poster, from 0 to 7. Place 0 has 20 days left
  // and no extension, places 1 to 4 have 19 down to 16 days and one extension. Place 5 ran out two
  // days ago and can still be extended, place 6 ran out and cannot. Place 7 is closed, although
  // its date lies 13 days ahead. So each poster starts with five open jobs, two expired and one
  // closed.
  return {
    rankValueId,
    vesselTyId,
    jobDesc,
    jobDescZh,
    id: sampleId('1877000000000000001', index),
    userId: findUser(POSTERS[index % POSTERS.length])?.id ?? '',
    preferredNationalityIds: countryOf(flag)?.id,
    joiningDate: dayFromToday(Number(joining)),
    proposedSalary: Number(least),
    proposedMaxSalary: Number(highest),
    negotiable: negotiable === '1',
    validUsVisa: visa === '1',
    expiresAt: Date.now() + (place === 5 || place === 6 ? -2 * DAY : (20 - place) * DAY),
    extend: place === 0 || place === 6 ? 0 : 1,
    isClosed: place === 7,
  }
}

/**
 * `trim` takes off the line breaks at both ends of the table. Without it an empty first line would
 * be read as a job, fail for want of a joining day, and move the index of the others. Whoever
 * changes this list has to do so in place, as importers hold the same array.
 */
export const jobs = sampleList(() => SAMPLES.trim().split('\n').map(sampleOf))
