import { optionsOf } from './optionsOf'

/** The position of a unit is its value, so new ones go to the end. */
export const UomLongDescList = [
  ...['Bag', 'Bale', 'Barrel', 'Bundle', 'Bucket', 'Box', 'Bottle ', 'Coil', 'Case', 'Can', 'Carton'],
  ...['Cup', 'Cylinder', 'Dozen', 'Drum', 'IBC Tank', 'Jar', 'Keg', 'Kilogram', 'Kit', 'Length', 'Loaf'],
  ...['Litre', 'Cubic meter', 'Meter', 'Pad', 'Pail', 'Piece', 'Package', 'Packet', 'Pair', 'Ream'],
  ...['Roll', 'Set', 'Sheet', 'Spool', 'Tin', 'Ton', 'Tray', 'Tub', 'Volume'],
]

/** The kinds of product of ship supply. */
export const IMPA_CODE_NAME = [
  'Welfare Items',
  'Cloth & Linen Products',
  'Tableware & Galley Utensils',
  'Clothing',
  'Rope & Hawsers',
  'Rigging Equipment & General Deck Items',
  'Marine Paint',
  'Painting Equipment',
  'Safety Protective Gear',
  'Safety Equipment',
  'Hose & Couplings',
  'Nautical Equipment',
  'Medicine',
  'Petroleum Products',
  'Stationery',
  'Hardware',
  'Brushes & Mats',
  'Lavatory Equipment',
  'Cleaning Material & Chemicals',
  'Pneumatic & Electrical Tools',
  'Hand Tools',
  'Cutting Tools',
  'Measuring Tools',
  'Metal Sheets & Bars',
  'Screws & Nuts',
  'Pipes & Tubes',
  'Pipe & Tube Fittings',
  'Valves & Cocks',
  'Bearings',
  'Electrical Equipment',
  'Packing & Jointing',
  'Welding Equipment',
  'Machinery Equipment',
]

export const GetProductTypeList = () => optionsOf(IMPA_CODE_NAME)
export const GetUomList = () => UomLongDescList.map((label, value) => ({ value, label }))
