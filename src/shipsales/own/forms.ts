import type { FieldConfig, SelectorField } from '@/components/forms/FieldConfig'
import type { FormStore } from '@/components/forms/FormStore'
import { amount, card, RemarksCfg, text } from '@/kit/fields/requestFields'
import {
  agreement,
  builtCountry,
  contacts,
  country,
  demolition,
  dimensions,
  offer,
  size,
  speed,
  tonnage,
  vesselName,
  wishes,
} from '../requestForm'
import { salutations, typeName } from './names'
import type { SaleVesselType } from './records'

const AREAS = [
  ...['BALTIC SEA', 'BLACK SEA', 'CASPIAN SEA', 'CENTRAL AMERICA / US'],
  ...['CENTRAL AMERICA / US GULF / CARIBBEAN', 'CENTRAL EUROPE', 'EAST AFRICA'],
  ...['EAST COAST NORTH AMERICA / NORTH ATLANTIC', 'EAST COAST SOUTH AMERICA', 'FAR EAST', 'INDIAN OCEAN'],
  ...['MEDITERRANEAN', 'MIDDLE EAST', 'NORTH AMERICA', 'NORTH COAST SOUTH AMERICA', 'OCEANIA', 'OTHERS'],
  ...['RED SEA', 'RUSSIAN FEDERATION', 'SOUTH AFRICA', 'SOUTH AMERICA', 'SOUTHEAST ASIA', 'UK CONTINENT'],
  ...['WEST AFRICA', 'WEST COAST NORTH AMERICA / NORTH PACIFIC', 'WEST COAST SOUTH AMERICA'],
]

const REGISTRIES = [
  ...['Panama', 'Marshall Islands', 'Liberia', 'Hong Kong', 'Singapore', 'Malta', 'Bahamas', 'China'],
  ...['Greece', 'Japan', 'Bermuda', 'Others'],
]

const selection = (
  label: string,
  holder: string,
  destKey: string,
  naviInitFun: () => object[],
  more?: Partial<SelectorField>,
): SelectorField => ({
  component: 'SelectorItem',
  naviName: 'SelectionList',
  srcKey: 'value',
  must: true,
  label,
  holder,
  destKey,
  naviInitFun,
  ...more,
})

const oneOf = (values: string[]) => () => values.map((value) => ({ value }))

/** The sub-types on offer are those of the chosen type, and of the first one where a record has another. */
function typeRows(
  types: SaleVesselType[],
  form: FormStore,
  typeKey: string,
  subtypeKey: string,
  must: boolean,
) {
  const subtypes = () => {
    const chosen = form.get<string>(typeKey)
    const type = chosen ? (types.find(({ code }) => code === chosen) ?? types[0]) : undefined
    return type?.data ?? []
  }
  return [
    selection(
      'lang_Vessel_Type',
      'lang_Vessel_Type_holder',
      typeKey,
      () => types.map(({ code }) => ({ code, content: typeName(code) })),
      {
        srcKey: 'content',
        keysMap: [{ src: 'code', des: typeKey }],
        onSelected: () => {
          for (const key of [subtypeKey, `${subtypeKey}_display`]) form.set(key, '')
        },
      },
    ),
    selection('lang_Vessel_subType', 'lang_Vessel_subType_holder', subtypeKey, subtypes, {
      srcKey: 'label',
      must,
    }),
  ]
}

/** A vessel that the user sells: more than the general request asks for. */
export const saleFields = (types: SaleVesselType[], form: FormStore): FieldConfig[] => [
  card('lang_vesseldetails'),
  vesselName,
  text('SP_vesselStatus', 'SP_vesselStatus_holder', 'vesselStatus', { must: true }),
  ...typeRows(types, form, 'vesselType', 'vesselSubType', true),
  size,
  builtCountry,
  selection(
    'SP_createrfq_vessel_geographical_location',
    'createrfq_vessel_geographical_location_holder',
    'geographicLocation',
    oneOf(AREAS),
  ),
  speed,
  text('lang_Engine_Type', 'lang_Engine_Type_holder', 'engineType', { extra: tonnage }),
  selection('SP_portOfRegistry', 'SP_portOfRegistry', 'portOfRegistry', oneOf(REGISTRIES)),
  text('SP_manufacturer', 'SP_manufacturer', 'manufacturer'),
  amount('lang_portagency', 'lang_portagency_holder', 'draft', {
    autoFetch: true,
    fetchKey: 'draught',
    must: false,
    extra: dimensions,
  }),
  text('SP_Class', 'SP_Class_holder', 'class', {
    extra: text('SP_specModel', 'SP_specModel_holder', 'specModel'),
  }),
  country('sellerCountry', 'SP_sellerCountry_holder', { label: 'SP_sellerCountry', must: false }),
  amount('SP_power', 'SP_power', 'power', { must: false }),
  ...offer,
]

/** A vessel that the user looks for. */
export const purchaseFields = (types: SaleVesselType[], form: FormStore): FieldConfig[] => [
  card('lang_vesseldetails'),
  ...typeRows(types, form, 'vesselTypes', 'vesselSubTypes', false),
  ...wishes,
  demolition,
  RemarksCfg,
  card('vessel_sendpurchaseenquiry_hea'),
  {
    component: 'PickerItem',
    label: 'SP_salutation',
    holder: 'SP_salutation',
    title: 'SP_salutation',
    destKey: 'cpSalutation',
    data: salutations,
    defValue: 0,
  },
  ...contacts,
  card('SP_forUsToContactYouDuringAppropriateHours'),
  { ...agreement, destKey: 'cpAgree' },
]
