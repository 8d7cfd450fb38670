/*
 * Sample records and ready-made views of two market components, under the components' names. The
 * grid mixes a cargo, a vessel and an anonymous copy of the cargo; the prompt appears for a user
 * and for a guest.
 */
import { View } from 'react-native'
import type { CargoEnquiry, OpenVessel } from '../records'
import { MarketCardGrid } from './MarketCardGrid'
import { NoOpenCargoPrompt } from './NoOpenCargoPrompt'

/**
 * Date.UTC counts months from 0, so the 4 in the laycan means May.
 */
const cargo: CargoEnquiry = {
  enquiryId: '1',
  enquiryNo: 'CH000118',
  charteringType: 'VC',
  vesselType: 'DRY BULK',
  cargoName: 'Soybeans',
  loadingPort: { portName: 'Santos', countryCode2d: 'BR' },
  dischargingPort: { portName: 'Qingdao', countryCode2d: 'CN' },
  laycanFrom: Date.UTC(2036, 4, 4),
  laycanTo: Date.UTC(2036, 4, 14),
  volume: '60000',
}
const vessel: OpenVessel = {
  id: '2',
  vesselId: '2',
  vesselName: 'CALM MERIDIAN',
  vesselType: 'DRY BULK',
  vesselFlagCode2d: 'SG',
  openPortName: 'Singapore',
  openDate: Date.UTC(2036, 4, 4),
  dwt: 57300,
  year: 2021,
}

export const samples = {
  MarketCardGrid: () => <MarketCardGrid itemInfos={[cargo, vessel, { ...cargo, anonymous: 1 }]} />,
  NoOpenCargoPrompt: () =>
    [true, false].map((isLogin) => (
      <View key={String(isLogin)} style={{ height: 340 }}>
        <NoOpenCargoPrompt isLogin={isLogin} />
      </View>
    )),
}
