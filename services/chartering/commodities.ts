import { wordsFor } from '../records/portsIn'
import { cargoSamples } from './cargoSamples'

/** In English and Chinese; for which sector; cubic metres for a tonne; and whether it may stand on deck. */
const COMMODITIES = `
Iron ore fines;铁矿粉;DRY BULK;0.4
Iron ore pellets;球团矿;DRY BULK;0.45
Steam coal;动力煤;DRY BULK;1.22
Coking coal;焦煤;DRY BULK;1.25
Petroleum coke;石油焦;DRY BULK;1.35
Bauxite;铝土矿;DRY BULK;0.78
Alumina;氧化铝;DRY BULK;0.95
Nickel ore;镍矿;DRY BULK;0.6
Manganese ore;锰矿;DRY BULK;0.46
Chrome ore;铬矿;DRY BULK;0.4
Copper concentrate;铜精矿;DRY BULK;0.5
Soybeans;大豆;DRY BULK;1.33
Soybean meal;豆粕;DRY BULK;1.65
Maize;玉米;DRY BULK;1.36
Wheat;小麦;DRY BULK;1.28
Barley;大麦;DRY BULK;1.48
Canola;油菜籽;DRY BULK;1.5
Raw sugar;原糖;DRY BULK;1.15
Rice in bags;袋装大米;DRY BULK;1.45
Urea, granular;颗粒尿素;DRY BULK;1.34
Ammonium sulphate;硫酸铵;DRY BULK;1.03
Phosphate rock;磷矿石;DRY BULK;0.72
Potash;钾肥;DRY BULK;0.92
Salt;原盐;DRY BULK;0.95
Gypsum;石膏;DRY BULK;0.72
Limestone;石灰石;DRY BULK;0.68
Clinker;水泥熟料;DRY BULK;0.76
Cement in big bags;吨袋水泥;DRY BULK;0.9
Steel coils;钢卷;DRY BULK;0.45
Steel plates;钢板;DRY BULK;0.42
Rebar and wire rod;螺纹钢及线材;DRY BULK;0.62
Heavy melting scrap;重废钢;DRY BULK;1.25
Logs;原木;DRY BULK;1.45;deck
Wood pellets;木质颗粒;DRY BULK;1.55
Sawn timber;锯材;DRY BULK;1.95;deck
Wind turbine towers;风电塔筒;DRY BULK;6.5;deck
Transformers;变压器;DRY BULK;2.2
Crude oil;原油;TANKER;1.17
High-sulphur fuel oil;高硫燃料油;TANKER;1.04
Naphtha;石脑油;TANKER;1.42
Gasoline;汽油;TANKER;1.36
Jet fuel;航空煤油;TANKER;1.26
Gasoil, 10 ppm;柴油（10ppm）;TANKER;1.19
Bitumen;沥青;TANKER;0.98
Crude palm oil;毛棕榈油;CHEMICAL;1.11
Palm olein;棕榈液油;CHEMICAL;1.11
Soybean oil;豆油;CHEMICAL;1.09
Sunflower oil;葵花籽油;CHEMICAL;1.09
Methanol;甲醇;CHEMICAL;1.27
Benzene;纯苯;CHEMICAL;1.14
Styrene monomer;苯乙烯;CHEMICAL;1.11
Caustic soda solution, 50 %;液碱（50%）;CHEMICAL;0.66
Phosphoric acid;磷酸;CHEMICAL;0.61
Sulphuric acid;硫酸;CHEMICAL;0.55
Used cooking oil;废食用油;CHEMICAL;1.1
Ethanol;乙醇;CHEMICAL;1.27
Base oil;基础油;CHEMICAL;1.15
LPG;液化石油气;GAS;1.78
Ammonia;液氨;GAS;1.47
Ethylene;乙烯;GAS;1.76
LNG;液化天然气;GAS;2.25
Containers;集装箱;CONTAINER
`

export const commodities = COMMODITIES.trim()
  .split('\n')
  .map((row, index) => {
    const [name = '', nameZh = '', sector, stowage, place] = row.split(';')
    return { id: String(index + 1), name, nameZh, sector, stowage: Number(stowage), onDeck: place === 'deck' }
  })

/** Whatever the language in which its charterer has chosen it. */
export const commodityNamed = (text = '') =>
  commodities.find(({ name, nameZh }) => [name, nameZh].includes(text.trim()))

const remarks = new Map(cargoSamples.map(({ remark, remarkZh }) => [remark, remarkZh]))

Object.assign(wordsFor, {
  cargoName: (text, isChinese) => commodityNamed(text)?.[isChinese ? 'nameZh' : 'name'],
  remark: (text, isChinese) => (isChinese ? remarks.get(text) : undefined),
  volumeUnit: (text, isChinese) => (isChinese && text === 't bollard pull' ? '吨系柱拖力' : undefined),
} satisfies typeof wordsFor)
