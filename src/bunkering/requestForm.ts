/*
 * Describes the bunker enquiry form as a list of field configurations, and derives from it a
 * second form in which most of the content is fixed. The locked form is made by filtering and
 * mapping the first, so a field added there appears in both and stays editable unless `lock`
 * covers it.
 */
import { type FieldConfig, onto } from '@/components/forms/FieldConfig'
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

/**
 * `AttachmentsCfg` has to stand here as the object itself: the locked form leaves it out by
 * identity, and a spread copy would slip through.
 */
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

/**
 * Compared with `destKey`, so a field whose key changes must be changed here too, or it becomes
 * editable again.
 */
const LOCKED = ['vesselName', 'optPortName', 'productList', 'remarks', 'paymentMethodLabel']

function lock(field: FieldConfig): FieldConfig {
  // Recognised by its component, as its key is not among the locked ones.
  if (field.component === 'MatchedButton') return { ...field, disable: true }
  if (!LOCKED.includes(String(field.destKey))) return field
  // Locks a copy, because the open form uses the same objects.
  const locked = { ...field, editable: false, disable: true }
  // The port goes back by its name alone.
  return field.destKey === 'optPortName' ? { ...locked, copyKmap: onto('optPortName') } : locked
}

/** For whoever may only change the times, and for how long the request holds. */
export const LockedBunkeringRfqForm: FieldConfig[] = BunkeringRfqForm.filter(
  (field) => field !== AttachmentsCfg,
).map(lock)
