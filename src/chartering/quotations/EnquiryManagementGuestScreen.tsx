import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { CargoApi } from '../api/CargoApi'
import { FindCargoItem } from '../market/FindCargoItem'
import { MarketList } from '../market/MarketList'
import { MarketPage } from '../market/MarketPage'
import { cargoFields } from '../market/marketFilter'
import { cargoOrder } from '../market/sortOrders'
import type { CargoEnquiry } from '../records'

const openEnquiries = () =>
  new MarketList<CargoEnquiry>(
    cargoOrder(),
    ({ vesselType, portId, from, to }, page) =>
      CargoApi.getOpenEnquiryList({ vesselType, portId, laycanFrom: from, laycanTo: to, page }),
    ({ enquiryId }) => enquiryId,
  )

/** For guests who have a vessel: who makes an offer signs in first, and goes on with it. */
export default observer(function EnquiryManagementGuestScreen({ navigation }: ScreenProps) {
  const [list] = useState(openEnquiries)
  return (
    <MarketPage
      title={translate('CH_Chartering')}
      navigation={navigation}
      list={list}
      fields={cargoFields(list)}
      foot={{ title: translate('CH_post_vessel'), onPress: () => navigation.navigate('PostVesselScreen') }}
    >
      {(enquiry) => <FindCargoItem item={enquiry} />}
    </MarketPage>
  )
})
