import { type FieldConfig, onto, type SelectorField } from '@/components/forms/FieldConfig'
import type { FormStore } from '@/components/forms/FormStore'
import { fillField } from '@/components/forms/Widget'
import { offeredCountries } from '@/components/select/countries'
import { placesApi } from '@/core/api/places'
import { currentUser, type UserRecord } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { deliveryPort } from '@/kit/fields/portFields'
import { card, EtaDateCfg, EtdDateCfg, PaymentsCfg, text } from '@/kit/fields/requestFields'
import { VesselNameCfg } from '@/kit/fields/vesselFields'

const ENTER = 'HM_tool_valuator_form_enter'

/** It begins with what is known of the user. */
const known = (defValue: string) => ({ defValue, initDefValue: true, must: true })

const country: SelectorField = {
  component: 'SelectorItem',
  label: 'lang_Country',
  holder: 'CH_Select',
  destKey: 'consigneeCountryName',
  naviName: 'SelectionList',
  naviInitFun: () => offeredCountries,
  srcKey: 'name',
  keysMap: [{ src: 'iso', des: 'consigneeCountryCode' }],
  copyKmap: onto('consigneeCountryName', 'consigneeCountryCode'),
  must: true,
}

/** One of the chosen port, or whatever the user calls it. */
const terminalOf = (form: FormStore): SelectorField => ({
  component: 'SelectorItem',
  label: 'lang_text_terminal',
  holder: 'CH_Select',
  destKey: 'terminalName',
  naviName: 'MySelectionList',
  async naviInitFun() {
    const portId = form.get<string>('portId')
    const { data } = portId ? await placesApi.getTerminalList({ portId }) : {}
    return data ?? []
  },
  inputable: true,
  keysMap: [{ src: 'id', des: 'terminalId' }],
  copyKmap: onto('terminalId', 'terminalName'),
})

const port = (form: FormStore, terminal: SelectorField): FieldConfig => ({
  ...deliveryPort('SS_Delivery_Port', 'cartdetails_deliveryport_holder', 'portId', 'optPortName'),
  // A terminal is one of its port.
  onSelected: () => fillField(form, terminal, ''),
})

const nextAddress = (line: number) =>
  text(`${translate('lang_Address')} ${line}`, ENTER, `consigneeAddress${line}`)

/** Where goods are brought, and who takes them there. */
const delivery = (
  { userName, userEmail, companyName, ...profile }: UserRecord,
  form: FormStore,
  terminal = terminalOf(form),
): FieldConfig[] => [
  card('SS_vessel_information'),
  VesselNameCfg,
  port(form, terminal),
  terminal,
  // A port call may begin and end on one day. Tied to each other, the two would be asked for as days.
  { ...EtaDateCfg, earlyThan: undefined, withTime: true },
  { ...EtdDateCfg, laterThan: undefined, withTime: true },
  card('SS_Delivery_Address'),
  {
    component: 'PickerItem',
    label: 'SS_deliveryrequirement',
    holder: 'CH_Select',
    destKey: 'deliveryType',
    data: [
      { value: 'ONBOARD', label: 'lang_DeliveryToOnBoardTheShip' },
      { value: 'ONSHORE', label: 'lang_DeliveryToShoreAddress' },
    ],
    must: true,
  },
  text('lang_contact_person', ENTER, 'consigneeContactName', known(userName)),
  text('SS_rfq_deladd_pacomnam', ENTER, 'consigneeCompanyName', known(companyName)),
  {
    component: 'ContactNumView',
    holder: 'lang_Phone_holder',
    destKey: 'contactNo',
    copyKmap: onto('countryCode2D', 'countryCode', 'contactNo'),
    profile: { ...profile, countryCode: profile.countryCode3d },
    must: true,
  },
  text('lang_Email_box', ENTER, 'consigneeEmailAddress', {
    keyboard: 'email-address',
    isemail: true,
    ...known(userEmail),
  }),
  country,
  text('SS_cartdetails_step1_statename', ENTER, 'consigneeState'),
  text('lang_city', ENTER, 'consigneeCity', { must: true }),
  text('lang_PostalCode', ENTER, 'consigneePostCode', { must: true }),
  text('lang_Address', ENTER, 'consigneeAddress', { must: true }),
  nextAddress(2),
  nextAddress(3),
  text('lang_notify_party_detail', ENTER, 'notify'),
]

/** Courses and services are not brought anywhere. */
export const fieldsFor = (hasGoods: boolean, form: FormStore): FieldConfig[] => [
  ...(hasGoods ? delivery(currentUser.userInformation, form) : []),
  card(),
  PaymentsCfg,
  {
    component: 'RemarkInput',
    label: 'lang_remarks',
    holder: 'SS_cart_start_order_placeholder',
    destKey: 'remark',
    maxChar: 500,
  },
]
