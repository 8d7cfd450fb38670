import { SOURCE_URL } from '@/core/settings/ApiEndpoints'

/** Of another seller, and on sale. */
const vessel = '418380000000002001'

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  SNPVessselDetailScreenNew: { id: vessel },
  AllPictures: { id: vessel },
  VesselPictures: {
    images: ['Deck', 'Bridge'].map((labelKey) => ({
      labelKey,
      imagePath: `${SOURCE_URL}/pictures/scene/240/240/${labelKey}.svg`,
    })),
  },
  AddEnquriyScreen: { id: vessel },
  NewBuildingEnquiry: { titleData: [{ value: 'TANKER' }, { value: '2' }, null, { value: 'JP' }] },
  EditVesselSaleForm: { id: '418380000000002005' },
  SNPSellDetailScreen: { id: '418380000000003006' },
  SNPPurchaseDetailScreen: { id: '418380000000003106' },
  MyEnquriyDetailScreen: { id: '418380000000002501' },
}
