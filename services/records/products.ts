/*
 * Builds the recommended supplies from a small table, once, as the module loads. The picture is
 * made from the English name up to its first comma, so 'Mooring rope, 8 strands, 64 mm' asks for a
 * scene of 'Mooring rope'.
 */
import { sceneOf } from '../pictures'
import { sampleId } from './lists'

/**
 * The place of a row goes into its id through sampleId, so a new row belongs at the end, where the
 * others keep their places.
 */
const SAMPLES: [name: string, nameZh: string, price: number, uom: string][] = [
  ['Mooring rope, 8 strands, 64 mm', '八股系泊缆绳 64毫米', 1180, 'coil'],
  ['Frozen provisions, crew of 22', '冷冻伙食（22人）', 2450, 'set'],
  ['Immersion suit, SOLAS', 'SOLAS 浸水保温服', 210, 'piece'],
  ['Hydraulic oil ISO 46', '液压油 ISO 46', 515, 'drum'],
  ['Pilot ladder, 9 m', '引航员软梯 9米', 640, 'piece'],
  ['Marine paint, anti-fouling red', '防污船漆（红）', 186, 'can'],
  ['Fresh fruit and vegetables', '新鲜蔬果', 380, 'box'],
  ['Fuel filter cartridge', '燃油滤芯', 74, 'piece'],
  ['Deck lamp, LED, 100 W', 'LED 甲板灯 100瓦', 129, 'piece'],
  ['Safety shoes, oil resistant', '耐油安全鞋', 58, 'pair'],
  ['Admiralty paper charts, set', '纸质海图套装', 960, 'set'],
  ['Wire rope, galvanised, 22 mm', '镀锌钢丝绳 22毫米', 890, 'coil'],
]

/** Ship supplies that the operator recommends on the home screen. */
export const recommended = SAMPLES.map(([name, nameZh, price, uom], index) => ({
  id: sampleId('1860000000000000001', index),
  name,
  nameZh,
  images: [{ url: sceneOf(name.split(',')[0] ?? '', 400, 300) }],
  priceType: 'FIXED',
  price,
  uom,
  companyName: 'Tide and Anvil Marine Supplies Pte. Ltd.',
}))
