/*
 * Describes the request form for a port agency as a list of field configs, from the vessel and the
 * port of call to the agencies that match. Fields work together through their keys alone: what one
 * writes under its `destKey`, others name to copy or watch it. The two cargo operations are such a
 * pair, each naming the other as `relateKey` and copying its own value to `cargoOperation`.
 */
import { type CheckField, type FieldConfig, onto } from '@/components/forms/FieldConfig'
import { deliveryPort, lastPort } from '@/kit/fields/portFields'
import {
  AgreementCfg,
  AttachmentsCfg,
  card,
  EtaDateCfg,
  EtdDateCfg,
  MatchSupplierCfg,
  PaymentsCfg,
  RemarksCfg,
  tick,
  ValidityTimeCfg,
} from '@/kit/fields/requestFields'
import { VesselParticularsCfgs } from '@/kit/fields/vesselFields'

/** One of two: the request says which. */
const operation = (destKey: string, relateKey: string, checked: boolean): CheckField =>
  tick(`ME_mybusiness_RFQPage_${destKey}_label`, destKey, {
    relateKey,
    checked,
    l2r: true,
    noPadding: true,
    copyKmap: [{ src: destKey, des: 'cargoOperation', keepKey: true }],
  })

/**
 * Loading starts ticked and Discharging does not, so the pair begins with one choice made. The
 * agencies watch `optPortName` and `portId`, which are also given to the port field: rename them
 * in both places. Their `obsKeys` stand after the spread and so replace any that MatchSupplierCfg
 * brings.
 */
export const PortAgencyRfqForm: FieldConfig[] = [
  card('lang_vesinfo_vesselinfo'),
  tick('rfq_pa_option_label', 'tbaCheck', { l2r: true, checked: false, isVesselCtrl: true }),
  ...VesselParticularsCfgs,
  card('createrfq_port_call'),
  deliveryPort('paseller_quoting_portcall_port', '', 'portId', 'optPort', 'optPortName'),
  lastPort,
  { ...EtaDateCfg, extra: EtdDateCfg },
  card('createrfq_common_purpose_of_call'),
  { ...operation('Loading', 'Discharging', true), extra: operation('Discharging', 'Loading', false) },
  {
    component: 'ComplexList',
    label: 'PA_filter_cargo_operations',
    btnTitle: 'PA_filter_cargo_operations_holder',
    btnRoute: 'CargoOperation',
    rowKind: 'cargo',
    destKey: 'productList',
    childKmap: onto('cargoType', 'quantity', 'unit', 'terminal', 'remarks'),
    must: true,
  },
  tick('ME_mybusiness_RFQPage_OwnerMatter_label', 'ownerMatter', { l2r: true, checked: false }),
  card(),
  RemarksCfg,
  AttachmentsCfg,
  card(),
  PaymentsCfg,
  ValidityTimeCfg,
  card(),
  {
    ...MatchSupplierCfg,
    obsKeys: [{ src: 'optPortName', val: 'portId', des: 'portId' }, ...onto('vesselType')],
  },
  AgreementCfg,
]
