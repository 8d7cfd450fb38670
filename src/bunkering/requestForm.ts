import type { FieldConfig } from '@/components/forms/FieldConfig'
import { deliveryPort } from '@/kit/fields/portFields'
import {
  AgreementCfg,
  AttachmentsCfg,
  card,
  EtaDateCfg,
  EtdDateCfg,
  MatchSupplierCfg,
  PaymentsCfg,
  RemarksCfg,
  ValidityTimeCfg,
} from '@/kit/fields/requestFields'
import { VesselNameCfg } from '@/kit/fields/vesselFields'

export const BunkeringRfqForm: FieldConfig[] = [
  card('createrfq_common_delivery_info'),
  VesselNameCfg,
  deliveryPort('BU_portofdelivery', 'cartdetails_deliveryport_holder', 'optPort', 'optPortName'),
  { ...EtaDateCfg, extra: EtdDateCfg },
  card(),
  {
    component: 'ComplexList',
    label: 'BU_quoting_fueldetails_',
    btnTitle: 'BU_quoting_fueldetails_holder',
    btnRoute: 'FuelRankAlter',
    rowKind: 'fuel',
    destKey: 'productList',
    unikey: 'grade',
    disAllowMultiItems: true,
    childKmap: [
      { src: 'max', des: 'maxQty' },
      { src: 'min', des: 'minQty' },
      { src: 'grade', des: 'grade' },
    ],
    must: true,
  },
  card(),
  RemarksCfg,
  AttachmentsCfg,
  card(),
  PaymentsCfg,
  ValidityTimeCfg,
  card(),
  { ...MatchSupplierCfg, obsKeys: [{ src: 'optPortName', val: 'portId', des: 'portId' }] },
  AgreementCfg,
]
