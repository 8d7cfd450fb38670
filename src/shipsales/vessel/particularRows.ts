import { EMPTY_PLACEHOLDER, isEmptyNew } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import type { DetailRow } from '@/kit/record/InfoRows'
import { deliveryOf } from '../deliveryDates'
import { nameIn } from '../market/filterNames'
import { capacities } from '../market/filters'
import type { VesselDetail } from './records'

export interface ParticularsGroup {
  title: string
  /** At the right of the title: in which unit they are. */
  unit?: string
  rows: DetailRow[]
}

type Value = string | number | undefined

const decimalsOf = (value: number) => (String(value).split('.')[1] ?? '').length

const written = (value: Value) =>
  typeof value === 'number' ? formatCurrency(value, decimalsOf(value)) : value

/** A number of 0 is one that nobody has filled in, and some servers send the mark itself. */
const isUnknown = (value: Value) => isEmptyNew(value) || value === EMPTY_PLACEHOLDER

/** Its label is a key. */
const row = (label: string, value: Value, unit = ''): DetailRow => ({
  leftText: translate(label),
  rightText: isUnknown(value) ? undefined : [written(value), unit].filter(Boolean).join(' '),
})

/** 0 says something. */
const degrees = (value: Value) => row('SP_Max_tank_temperature', value?.toString(), '°C')

/** Where at least one of the two is known: "3,230 / --". */
const pair = (first: Value, second: Value, unit = '') =>
  first || second
    ? [first, second]
        .map((value) => `${written(value) ?? EMPTY_PLACEHOLDER}${unit && ` ${unit}`}`)
        .join(' / ')
    : undefined

const CAPACITY_UNITS: Record<string, string | undefined> = {
  CBM: 'CH_quantity_cbm',
  TEU: 'CH_TEU',
  PAX: 'No_of_pax',
  BHP: 'lang_BHP',
}

const yachtRows = ({ yacht = {}, ...vessel }: VesselDetail) => [
  row('SP_vessel_id', vessel.seqNum),
  row('SP_Name', vessel.name),
  row('SP_Length', vessel.loa, 'm'),
  row('SP_Beam', vessel.breadth, 'm'),
  row('SP_Draft', vessel.draft, 'm'),
  row('SP_Model', yacht.model),
  row('SP_Hull_Material', yacht.hullMaterial),
  row('SP_Engines', yacht.engines),
  row('SP_vessel_flag', vessel.flag),
  row('SP_Fuel', yacht.fuel),
  row('SP_Water', yacht.water),
  row('SP_Cruising_Speed', yacht.cruisingSpeed, 'kn'),
  row('SP_Max_Speed', yacht.maxSpeed, 'kn'),
  row('SP_Guests', vessel.passengers),
  row('SP_Location', vessel.geographicLocation),
]

const shipRows = (vessel: VesselDetail) => {
  const { extraCapacity, extraCapacityUnit = '', vesselType } = vessel
  const unit = CAPACITY_UNITS[extraCapacityUnit.toUpperCase()]
  // Her containers are among the capacities.
  const hasCapacity = unit && extraCapacity && vesselType !== 'CONTAINER'
  return [
    row('SP_vessel_id', vessel.seqNum),
    ...(vessel.newBuildingNum ? [row('SP_no_new_building', vessel.newBuildingNum)] : []),
    row('SP_GRT_NRT', pair(vessel.gt1 || undefined, vessel.nt || undefined)),
    row('SP_capacity', vessel.dwt || nameIn(capacities, vessel.capacity), translate('SP_DWT')),
    ...(hasCapacity ? [row(unit, extraCapacity)] : []),
    row('SP_vessel_flag', vessel.flag),
    row('SP_createrfq_vessel_geographical_location', vessel.geographicLocation),
    row('SP_preferred_delivery_area', vessel.deliveryArea),
    row('SP_estimated_Delivery', deliveryOf(vessel.deliveryStartTime, vessel.deliveryEndTime)),
  ]
}

export const isYacht = ({ vesselType }: VesselDetail) => vesselType === 'YACHT'

/** What buyers ask for first. */
export const mainRows = (vessel: VesselDetail) => (isYacht(vessel) ? yachtRows(vessel) : shipRows(vessel))

const CUBIC = 'm³'

const capacityRows = (vessel: VesselDetail): DetailRow[] => {
  const { vesselType, teu, bollard_pull, gas_capacity } = vessel
  const gear = row('SP_gears_gearless', vessel.gearless)
  const grain = row('SP_grain', vessel.grain, CUBIC)
  const bale = row('SP_bale', vessel.bale, CUBIC)
  switch (vesselType) {
    case 'DRY BULK':
      return [grain, bale, gear]
    case 'TANKER':
    case 'CHEMICAL':
      return [row('SP_liquid', vessel.liquid, CUBIC), bale, gear]
    case 'GAS':
    case 'LNG':
      return [row('SP_Gas', gas_capacity, CUBIC), grain, bale, gear]
    case 'CONTAINER':
      // Of one that is still to be built, servers may know it only as her seller has written it.
      return [row('SP_teu', teu || vessel.extraCapacity)]
    case 'OFFSHORE':
      return [row('SP_bollard', bollard_pull, 't')]
    default:
      return []
  }
}

const lngGroups = ({ gasLNG: tanks = {} }: VesselDetail): ParticularsGroup[] => [
  {
    title: 'SP_Cargo_Tanks',
    rows: [
      row('SP_Cargo_Tank_Type', tanks.cargoTankType),
      row('SP_Cargo_System', tanks.cargoTankSystemType),
      row('SP_Max_tank_pressure', tanks.maxDesignTankPressure, 'bar'),
      degrees(tanks.maxDesignTankTemperature),
      row('SP_Material_piping_system', tanks.cargoPipingSystemMaterial),
      row('SP_LNG_Total_cap', tanks.totalCapacityOfAllTanks, CUBIC),
    ],
  },
]

const lpgGroups = ({ gasLPG: gas = {} }: VesselDetail): ParticularsGroup[] => [
  {
    title: 'SP_Cargo_Tank_Capacities',
    unit: `${CUBIC} @ 98%`,
    rows: [
      row('CH_density', gas.density),
      ...(gas.tanks ?? []).map(({ name, value }, index) => ({
        leftText: isChinese() ? `${index + 1}号舱` : name,
        rightText: written(value),
      })),
      row('SP_Tank_Total', gas.gasCapacitiesTotal),
    ],
  },
  {
    title: 'SP_Cargo_Handling',
    rows: [
      row('SP_Cargo_Pumps_Type', gas.cargoHandlingType),
      row('SP_No_per_tank', gas.noPerTank),
      row('SP_full_capacity', gas.runAtFullCapacit),
      row('SP_Rate_per_pump', gas.ratePerPump),
      row(
        'SP_Min_Max_pressure',
        pair(gas.minPermissibleTankPressure, gas.maxPermissibleTankPressure, 'kp/cm²'),
      ),
      degrees(gas.maxDesignTankTemperature),
      row('SP_Num_Cap_of_Pumps', gas.numAndCapOfBoosterPumps, `${CUBIC}/h`),
      row('SP_Num_Cap_of_Vapouriser', gas.numAndCapOfVapouriser, `${CUBIC}/h`),
    ],
  },
  {
    title: 'SP_Reliquefaction_Plant',
    rows: [
      row('SP_Coolant_Type', gas.coolantType),
      row('SP_Type_of_compressors', gas.manufactureOrTypeOfCompressors),
      row('SP_Num_Cap_of_compressors', gas.numAndCapOfCompressors, `${CUBIC}/h`),
    ],
  },
]

const gasGroups = (vessel: VesselDetail) => {
  if (vessel.vesselSubType === 'Lpg Tanker') return lpgGroups(vessel)
  return vessel.vesselSubType === 'Lng Tanker' || vessel.gasLNG ? lngGroups(vessel) : []
}

const shipGroups = (vessel: VesselDetail): ParticularsGroup[] => [
  {
    title: 'SP_vessel_dimension',
    rows: [
      row('SP_speed', vessel.speed, 'kn'),
      row('SP_Draft', vessel.draft, 'm'),
      row('SP_loa', vessel.loa, 'm'),
      ...(vessel.vesselType === 'DRY BULK' ? [row('snp_number_of_hatches', vessel.hatches)] : []),
      row('SP_LDT', vessel.ldt),
    ],
  },
  { title: 'SP_cargo_capacity', rows: capacityRows(vessel) },
  {
    title: 'SP_machinery_information',
    rows: [
      row('SP_main_engine_maker', vessel.engineMaker),
      row('SP_engine_model', vessel.engineModel),
      row('SP_engine_specification', vessel.power),
      row('SP_aux_type', vessel.aux_engine_model),
      row('SP_aux_generators', vessel.aux_engine_builder),
      row('SP_total_bhp', vessel.total_hp_main_eng),
    ],
  },
  ...gasGroups(vessel),
]

/** What else there is to know of her, by her type. */
export const groupsOf = (vessel: VesselDetail) =>
  isYacht(vessel) ? [] : shipGroups(vessel).filter(({ rows }) => rows.length > 0)
