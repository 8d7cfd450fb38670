import type { CharterOffer } from '../records'
import { EnquiryChartererCard, EnquiryRouteCard, EnquiryVesselCard } from './EnquiryCards'

const voyage: Partial<CharterOffer> = {
  enquiryNo: 'CH000118',
  charteringType: 'VC',
  cargoName: 'Soybeans',
  loadingPort: { portName: 'Santos', countryCode2d: 'BR' },
  dischargingPort: { portName: 'Qingdao', countryCode2d: 'CN' },
  vesselName: 'CALM MERIDIAN',
  vesselCountryCode2d: 'SG',
  shipownerName: 'Amber Quay Maritime Co., Ltd.',
  chartererName: 'Northern Lantern Shipping Pte. Ltd.',
  enquiryDate: Date.UTC(2036, 4, 4),
  expiredTime: Date.UTC(2036, 4, 20),
}
const hire: Partial<CharterOffer> = {
  ...voyage,
  charteringType: 'TC',
  shipType: 'Bulk Carrier',
  deliveryPort: { portName: 'Singapore', countryCode2d: 'SG' },
  expiredTime: undefined,
  anonymous: 1,
}

export const samples = {
  EnquiryVesselCard: () =>
    [voyage, hire].map((item) => <EnquiryVesselCard key={item.shipType} item={item} />),
  EnquiryRouteCard: () => [voyage, hire].map((item) => <EnquiryRouteCard key={item.shipType} item={item} />),
  EnquiryChartererCard: () =>
    [voyage, hire].map((item) => <EnquiryChartererCard key={item.shipType} item={item} />),
}
