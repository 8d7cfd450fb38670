import { SOURCE_URL } from '@/core/settings/ApiEndpoints'

const port = { id: '1', name: 'Singapore', nameZh: '新加坡' }

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  EnquiryTypePickerScreen: { data: [{ name: 'Bunkering', value: 'BU' }] },
  ImageBrowser: {
    images: [{ url: `${SOURCE_URL}/pictures/scene/600/400/Northern%20Light` }],
    index: 0,
  },
  SearchSelectScreen: { headerTitle: 'Port', data: [port], itemTextKey: 'name' },
  SendingEnquirySuccessScreen: {
    title: 'Sent Successfully',
    subtitle: 'We will handle it as soon as possible.',
    buttonText: 'Close',
  },
  SendingOrderSuccessScreen: {
    title: 'Order Summary',
    subtitle: 'Order Successfully Placed',
    leftButtonText: 'Keep Shopping',
    buttonText: 'My Order',
  },
  webDetails: { title: 'Terms', url: `${SOURCE_URL}/docs/terms/tnc` },
}
