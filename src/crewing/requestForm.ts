/*
 * Describes the crewing request form as a list of field settings, parted into cards. The entries
 * hold no logic: each says which component takes the input and under which key the value is kept.
 */
import { type FieldConfig, onto } from '@/components/forms/FieldConfig'
import { payDirectly } from '@/components/forms/paymentMethods'
import {
  AttachmentsCfg,
  card,
  MatchSupplierCfg,
  PaymentsCfg,
  RemarksCfg,
  ValidityTimeCfg,
  valued,
} from '@/kit/fields/requestFields'
import { VesselTypeCfg } from '@/kit/fields/vesselFields'

const wageScaleStandard = valued(['Hong Kong CBA', 'IBF CBA', 'Non-ITF', 'ITF', 'Others'])

/**
 * Keys tie the entries together. The supplier field at the end watches 'nationality' and
 * 'vesselType', so renaming either key means changing it there too. In the rank list childKmap
 * renames what a row holds: a min of 2 and a max of 6 become a vacancy of 2 and contractMths of 6,
 * the names that CrewCosts reads.
 */
export const CrewingRfqForm: FieldConfig[] = [
  card('MS_requirements'),
  {
    component: 'PickerItem',
    label: 'rfq_crewing_enquirydetails_wagescalestandard',
    holder: 'rfq_crewing_enquirydetails_wagescalestandard_holder',
    title: 'rfq_crewing_enquirydetails_wagescalestandard',
    destKey: 'wageScale',
    data: wageScaleStandard,
    keysMap: [{ src: 'label', des: 'wageScale' }],
    must: true,
  },
  VesselTypeCfg,
  {
    component: 'SelectorItem',
    label: 'lang_Nationality',
    holder: 'lang_Nationality_holder',
    destKey: 'nationality',
    naviName: 'SelectionList',
    sourceType: 'Nationality',
    naviInitFun: true,
    srcKey: 'name',
    must: true,
  },
  card(),
  {
    component: 'ComplexList',
    label: 'rfq_crewing_rankonneed_crewrankonneed',
    btnTitle: 'createrfq_crewing_rankonneed_crewrankonneed',
    btnRoute: 'FuelRankAlter',
    rowKind: 'crew',
    destKey: 'productList',
    extraKey: 'numOfCrew',
    childKmap: [
      { src: 'max', des: 'contractMths' },
      { src: 'min', des: 'vacancy' },
      { src: 'grade', des: 'rank' },
    ],
    must: true,
  },
  card(),
  RemarksCfg,
  AttachmentsCfg,
  card(),
  { ...PaymentsCfg, fixed: payDirectly },
  ValidityTimeCfg,
  card(),
  { ...MatchSupplierCfg, obsKeys: onto('nationality', 'vesselType') },
]
