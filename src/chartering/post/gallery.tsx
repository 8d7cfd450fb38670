import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Section } from '@/kit/page/Section'
import type { MatchedVessel } from '../records'
import { CargoQuantityField, PopupDateField, RateField, ShipTypeField } from './MoreCargoFields'
import { PostCargoFormStore } from './PostCargoFormStore'
import { SendEnquiryStore } from './SendEnquiryStore'
import { VesselSelectionList } from './VesselSelectionList'

const vessels = ['SILVER PLOVER', 'CALM MERIDIAN'].map(
  (vesselName, index): MatchedVessel => ({
    vesselId: vesselName,
    vesselName,
    countryCode2d: 'SG',
    year: 2012 + index,
    volume: 57300,
    shipType: 'Bulk Carrier',
    source: index ? 'AIS' : 'OPEN',
    shipOwnerId: '1',
  }),
)
const owners = ['Amber Quay Maritime Co., Ltd.', 'Northern Lantern Shipping Pte. Ltd.'].map(
  (shipOwnerName, index) => ({
    shipOwnerId: shipOwnerName,
    shipOwnerName,
    source: 'OPEN',
    tag: index ? undefined : 'DEFAULT',
  }),
)

function Matches() {
  const [store] = useState(() => {
    const enquiry = new SendEnquiryStore(new PostCargoFormStore('DRY BULK'))
    enquiry.found.take({ vesselList: vessels, shipCompanyList: owners })
    return enquiry
  })
  return <VesselSelectionList store={store} />
}

const Fields = observer(function Fields() {
  const [store] = useState(() => new PostCargoFormStore('DRY BULK'))
  const [date, setDate] = useState<Date>()
  return (
    <Section>
      <ShipTypeField store={store} />
      <CargoQuantityField required store={store} />
      <RateField isLoadRate store={store} />
      <RateField store={store} />
      <PopupDateField label="Date" value={date} onOk={setDate} />
    </Section>
  )
})

export const samples = {
  VesselSelectionList: Matches,
  'CargoQuantityField, RateField, ShipTypeField, PopupDateField': Fields,
}
