const port = { id: '1', name: 'Singapore', nameZh: '新加坡' }

/** What the screens are opened with; a route that is missing here takes none. */
export const parameters: Record<string, object> = {
  ChatHistoryScreen: { title: 'Chat history', targetMessage: { ext: { record: [] } } },
  ChatScreen: { conversationId: '1740000000000000010', type: 0 },
  EnquiryTypePickerScreen: { data: [{ name: 'Bunkering', value: 'BU' }] },
  ImageBrowser: {
    images: [{ url: 'http://localhost:4000/pictures/scene/600/400/Northern%20Light' }],
    index: 0,
  },
  imChat: { supplyId: '1', title: 'Tide and Anvil', titleId: 'RFQ 000123' },
  MySelectionList: { title: 'Ports', textTag: 'name' },
  ResetPasswordIputOTPCodeScreen: { areaCode: '86', phone: '13800000001' },
  SearchSelectScreen: { headerTitle: 'Port', data: [port], itemTextKey: 'name' },
  SelectionList: { title: 'Ports', textTag: 'name' },
  webDetails: { title: 'Terms', url: 'http://localhost:4000/health' },
}
