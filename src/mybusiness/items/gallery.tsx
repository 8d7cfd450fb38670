/*
 * Shows `MixedItemList` with made-up offers of several kinds, so that the card variants stand
 * below each other. The list asks for its data through `onRequest` as elsewhere, but is answered
 * at once from the array here.
 */
import { View } from 'react-native'
import { ITEM_TYPE } from '@/core/settings/codes'
import { MixedItemList } from './MixedItemList'

/**
 * The fields are chosen to reach different branches: a unit with a slash and one without, a vessel
 * with no upper price, and an insurance that needs `addToCart: 1` to get its button while the
 * course needs nothing.
 */
const items = [
  {
    category: ITEM_TYPE.product,
    name: 'Mooring rope, eight strands',
    companyName: 'Tide Marine Supplies',
    categoryName: 'Ropes',
    location: 'Singapore',
    rating: 4.3,
    price: 1290.5,
    uom: '/coil',
  },
  { category: ITEM_TYPE.productFS, name: 'Hull and machinery', price: 9000, categoryName: 'INMARHM' },
  {
    category: ITEM_TYPE.supplier,
    name: 'Tide Marine Supplies',
    service: 'Ship Supply',
    countryName: 'Singapore',
  },
  { category: ITEM_TYPE.service, name: 'Hull cleaning', categoryName: 'Divers', price: 2400, uom: 'day' },
  {
    category: ITEM_TYPE.vesselPort,
    vesselBaseType: 'Bulk Carrier',
    dwt: 57300,
    builtYear: 2004,
    cpCountry: 'China',
    platformMinPrice: 4_100_000,
    sellStatus: 0,
  },
  {
    category: ITEM_TYPE.insurance,
    name: 'Crew cover',
    companyName: 'Harbour Mutual',
    categoryCode: 'INEMB',
    price: 310,
    addToCart: 1,
  },
  {
    category: ITEM_TYPE.course,
    name: 'Basic safety training',
    companyName: 'Manila Sea School',
    price: 180,
    minimumAttendee: 6,
    duration: '5 days',
    commencementDate: '2036-05-01',
  },
]

export const samples = {
  // The list is keyed by `id`, which the samples lack, so their position serves as one. Once
  // something is loaded the answer is an empty page.
  MixedItemList: () => (
    <View style={{ height: 1300, margin: -12 }}>
      <MixedItemList
        onItemClick={() => {}}
        onRequest={(loaded, done) =>
          done(loaded ? [] : items.map((item, id) => ({ id: String(id), ...item })))
        }
      />
    </View>
  ),
}
