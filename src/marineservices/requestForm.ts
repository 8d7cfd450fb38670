import { type FieldConfig, onto } from '@/components/forms/FieldConfig'
import {
  AgreementCfg,
  AttachmentsCfg,
  card,
  MatchSupplierCfg,
  PaymentsCfg,
  RemarksCfg,
  text,
  ValidityTimeCfg,
} from '@/kit/fields/requestFields'

const service = (subCategoryCode: string, subCategoryName: string, labelKey: string) => ({
  subCategoryCode,
  subCategoryName,
  labelKey,
})

const SEVICE_CATEGORY = [
  service('MSLOG', 'Logistics', 'createrfq_service_logistics'),
  service('MSSRP', 'Ship Repair', 'createrfq_service_repair'),
  service('MSISS', 'Inspection and Survey', 'createrfq_service_survey'),
  service('MSSYS', 'Ship Systems', 'createrfq_service_systems'),
  service('MSSCL', 'Ship Classification', 'createrfq_service_classification'),
  service('MSSRN', 'Ship Registration', 'createrfq_service_registration'),
  service('MSMLS', 'Maritime Legal Services', 'createrfq_service_legal'),
  service('MSMIN', 'Marine Insurance', 'Insurance_MarineInsurance_label'),
  service('MSSFN', 'Ship Finance', 'createrfq_service_finance'),
  service('MSOMS', 'Other Marine Services', 'MS_other_marine'),
]

export const MarineServiceRfqForm: FieldConfig[] = [
  card(),
  {
    component: 'TextView',
    title1: 'createrfq_common_provide_require',
    title2: 'createrfq_common_completed',
    title3: 'createrfq_common_desc1',
  },
  card('MS_requirements'),
  {
    component: 'PickerItem',
    label: 'lang_service_type',
    holder: 'lang_service_type_holder',
    destKey: 'serviceType',
    data: SEVICE_CATEGORY,
    daValKey: 'subCategoryCode',
    daLabKey: 'labelKey',
    keysMap: [
      { src: 'subCategoryCode', des: 'serviceType' },
      { src: 'subCategoryName', des: 'serviceTypeName' },
    ],
    copyKmap: onto('serviceType', 'serviceTypeName'),
    must: true,
  },
  text('lang_service_name', 'lang_service_name_holder', 'serviceName', { must: true }),
  RemarksCfg,
  AttachmentsCfg,
  card(),
  ValidityTimeCfg,
  PaymentsCfg,
  card(),
  { ...MatchSupplierCfg, obsKeys: onto('serviceType') },
  AgreementCfg,
]
