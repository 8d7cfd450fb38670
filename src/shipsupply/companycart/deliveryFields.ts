import { type FieldConfig, onto, type SelectorField } from '@/components/forms/FieldConfig'
import { offeredCountries } from '@/components/select/countries'
import { currentUser, type UserRecord } from '@/core/user/currentUser'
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

/** Where goods are brought, and who takes them there. */
const delivery = ({ userName, userEmail, companyName, ...profile }: UserRecord): FieldConfig[] => [
  card('SS_vessel_information'),
  VesselNameCfg,
  deliveryPort('SS_Delivery_Port', 'cartdetails_deliveryport_holder', 'portId', 'optPortName'),
  text('lang_text_terminal', ENTER, 'terminalName'),
  { ...EtaDateCfg, extra: EtdDateCfg },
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
  text('lang_notify_party_detail', ENTER, 'notify'),
]

/** Courses and services are not brought anywhere. */
export const fieldsFor = (hasGoods: boolean): FieldConfig[] => [
  ...(hasGoods ? delivery(currentUser.userInformation) : []),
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
