import { ShipType, VesselType4Sale } from '@/common/shipTypes'
import {
  type FieldConfig,
  type KeyPair,
  onto,
  type SelectorField,
  type TextField,
  type WheelField,
} from '@/components/forms/FieldConfig'
import { amount } from './requestFields'

export const VesselNameCfg: SelectorField = {
  component: 'SelectorItem',
  label: 'lang_Vessel_Name',
  holder: 'placeholder_searchbyname',
  destKey: 'vesselName',
  naviName: 'VesselPortSearch',
  naviHint: 'MS_Search_for_Vessel',
  searches: 'vessel',
  srcKey: 'nameOfShip',
  keysMap: [
    { src: 'nameOfShip', des: 'vesselName' },
    { src: 'shipType', des: 'vesselType' },
    ...onto('vesselId', 'imo', 'mmsi'),
  ],
  copyKmap: onto('vesselId', 'vesselName', 'mmsi', 'imo'),
  must: true,
}

/** What a chosen vessel brings along, although the form does not show it. */
export const dimensions: KeyPair[] = [
  { src: 'draught', des: 'arrivalDraft' },
  { src: 'deadweight', des: 'dwt' },
  { src: 'length', des: 'loa' },
  { src: 'gt', des: 'grt' },
  ...onto('breadth', 'nrt'),
]

export const VesselTypeCfg: SelectorField = {
  component: 'SelectorItem',
  label: 'lang_Vessel_Type',
  holder: 'lang_Vessel_Type_holder',
  destKey: 'vesselType',
  naviName: 'SelectionList',
  naviInitFun: () => ShipType,
  srcKey: 'shipType',
  must: true,
}

export const VesselType4SaleCfg: WheelField = {
  component: 'PickerItem',
  label: 'lang_Vessel_Type',
  holder: 'lang_Vessel_Type_holder',
  title: 'lang_Vessel_Type',
  destKey: 'vesselType',
  data: VesselType4Sale,
  daValKey: 'idx',
  daLabKey: 'code',
  keysMap: [{ src: 'code', des: 'vesselType' }],
  copyKmap: onto('vesselType'),
  must: true,
}

const particular = (label: string, destKey: string, srcKey: string, more?: Partial<TextField>) =>
  amount(label, label, destKey, { ofVessel: true, srcKey, ...more })

/** They come with the chosen vessel, and are typed while it is to be advised. */
export const VesselParticularsCfgs: FieldConfig[] = [
  {
    ...VesselNameCfg,
    ofVessel: true,
    isVesselCtrl: true,
    ctrlKey: 'tbaCheck',
    srcKey: 'name_of_ship',
    keysMap: [
      { src: 'name_of_ship', des: 'vesselName' },
      { src: 'ship_type', des: 'vesselType' },
      { src: 'vessel_id', des: 'vesselId' },
      ...onto('imo', 'mmsi'),
    ],
    copyKmap: onto('vesselType', 'vesselName', 'vesselId', 'imo', 'mmsi'),
  },
  {
    ...VesselTypeCfg,
    ofVessel: true,
    naviInitFun: () => ShipType.map(({ shipType }) => ({ ship_type: shipType })),
    srcKey: 'ship_type',
  },
  particular('lang_portagency', 'arrivalDraft', 'draught', {
    holder: 'lang_portagency_holder',
    extra: particular('lang_quoting_vesselinfo_loa', 'loa', 'length'),
  }),
  particular('lang_quoting_vesselinfo_dwt', 'dwt', 'deadweight', {
    extra: particular('lang_grt', 'grt', 'gt'),
  }),
  particular('paseller_quoting_vesselinfo_nr', 'nrt', 'nrt', {
    extra: particular('paseller_quoting_vesselinfo_be', 'breadth', 'breadth'),
  }),
]
