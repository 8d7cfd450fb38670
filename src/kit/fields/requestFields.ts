import {
  type AgreementField,
  type CheckField,
  type DateField,
  type FilesField,
  onto,
  type RemarkField,
  type SectionField,
  type SelectorField,
  type SuppliersField,
  type TextField,
} from '@/components/forms/FieldConfig'

// The fields that most requests have. A form spreads a copy, and changes what differs.

/** Begins a card of the form. */
export const card = (label?: string): SectionField => ({ component: 'SectionItem', label })

export const text = (
  label: string,
  holder: string,
  destKey: string,
  more?: Partial<TextField>,
): TextField => ({
  component: 'TextInputItem',
  label,
  holder,
  destKey,
  ...more,
})

/** With two decimals at most. */
export const amount = (
  label: string,
  holder: string,
  destKey: string,
  more?: Partial<TextField>,
): TextField =>
  text(label, holder, destKey, { keyboard: 'numeric', valueCheck: 'float', must: true, ...more })

export const tick = (label: string, destKey: string, more?: Partial<CheckField>): CheckField => ({
  component: 'CheckItem',
  text: label,
  destKey,
  ...more,
})

export const EtdDateCfg: DateField = {
  component: 'DatePickerItem',
  label: 'ME_mybusiness_etd',
  holder: 'lang_Select_date',
  title: 'ME_mybusiness_etd_date_time',
  destKey: 'etd',
  laterThan: 'eta',
  must: true,
}

export const EtaDateCfg: DateField = {
  component: 'DatePickerItem',
  label: 'ME_mybusiness_eta',
  holder: 'lang_Select_date',
  title: 'lang_mybusiness_eta_date',
  destKey: 'eta',
  earlyThan: 'etd',
  must: true,
}

/** The days between which a vessel has to be ready. */
export const laycan = (label: string): DateField => ({
  component: 'DatePickerItem',
  label,
  holder: 'createrfq_common_start_date',
  title: 'createrfq_common_start_date',
  destKey: 'laycan',
  earlyThan: 'laycanEnd',
  must: true,
  extra: {
    component: 'DatePickerItem',
    label: 'createrfq_common_end_text',
    holder: 'createrfq_common_end_date',
    title: 'createrfq_common_end_date',
    destKey: 'laycanEnd',
    laterThan: 'laycan',
    must: true,
  },
})

export const RemarksCfg: RemarkField = {
  component: 'RemarkInput',
  label: 'rfq_common_render_remarks',
  holder: 'createrfq_common_remark_tip',
  destKey: 'remarks',
  maxChar: 100,
}

export const AttachmentsCfg: FilesField = {
  component: 'AttachmentsList',
  label: 'ME_mybusiness_attachments',
  hintWord: 'createrfq_attachments_supported',
  btnTitle: 'ME_mybusiness_upload_files',
  destKey: 'attachment',
}

export const ValidityTimeCfg: DateField = {
  component: 'DatePickerItem',
  label: 'createrfq_common_validity_datetime',
  holder: 'createrfq_common_datetime',
  title: 'createrfq_common_datetime',
  destKey: 'ovDate',
  withTime: true,
  copyKmap: onto('ovDateWithTz'),
  must: true,
}

export const PaymentsCfg: SelectorField = {
  component: 'SelectorItem',
  label: 'lang_cart_shoppingCart_step_pay',
  holder: 'lang_cart_shoppingCart_step_pay_holder',
  destKey: 'paymentMethodLabel',
  naviName: 'PaymentMethodView',
  naviHint: 'lang_search',
  sourceType: 'payment',
  srcKey: 'code',
  keysMap: [
    { src: 'code', des: 'paymentMethod' },
    { src: 'label', des: 'paymentMethodLabel' },
    { src: 'description', des: 'paymentMethodDesc' },
    { src: 'lineDays', des: 'creditLineDays' },
  ],
  copyKmap: onto('paymentMethod', 'paymentMethodLabel', 'paymentMethodDesc', 'creditLineDays'),
  must: true,
}

/** `obsKeys`, by which suppliers are sought, is the form's own. */
export const MatchSupplierCfg: SuppliersField = {
  component: 'MatchedButton',
  label: 'rfq_marineservice_openrange_op',
  destKey: ['matchedSuppliers', 'invitedSuppliers', 'sendToInvited'],
  copyKmap: onto('matchedSuppliers', 'invitedSuppliers', 'sendToInvited'),
  items: [
    {
      title: 'createrfq_common_review_matched',
      naviTitle: 'createrfq_common_matched',
      naviName: 'SupplierSearching',
      observe: true,
    },
    {
      title: 'createrfq_common_add_more_suppliers',
      naviTitle: 'createrfq_common_select_suppliers',
      naviName: 'SupplierSelecting',
      observe: true,
    },
  ],
  must: true,
}

export const AgreementCfg: AgreementField = {
  component: 'AgreementItem',
  label: 'tc_offer_agreement_agreement',
  hintWord: 'createrfq_common_agreement',
  title: 'rfq_common_TAndC',
  destKey: 'agree',
  must: true,
}

/** Choices that are stored by their position: add new ones at the end. */
export const valued = (labels: string[]) => labels.map((label, index) => ({ label, value: String(index) }))
