/*
 * Declares the request for a marine service as data: its own fields for the kind and the name of
 * the service stand between configs that are shared with other forms. The list is registered under
 * `MS` in index.ts, and `fieldsOf` hands it out from there.
 */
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
} from './RfqFieldConfigs'
import { SEVICE_CATEGORY } from './RfqOptions'

/**
 * One pick fills two keys through `keysMap`: the row of 'MSSRP' gives `serviceType` 'MSSRP' and
 * `serviceTypeName` 'Ship Repair'. `MatchSupplierCfg` is copied before it gets its `obsKeys`, so
 * the shared config stays as it is for other forms.
 */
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
