import { amber, asFunction, blue, green, grey, ink, onFirstUse, own, red, white } from './paint'

export const marineService = onFirstUse({
  attention: () => amber(require('@mdi/svg/svg/alert-circle.svg')),
  bananma_bg: () => own(require('@/resource/images/backgrounds/sea.svg')),
  bg_01: () => own(require('@/resource/images/backgrounds/sea.svg')),
  call_us_white: () => white(require('@mdi/svg/svg/phone.svg')),
  ruda_zi_dariri: () => own(require('@/resource/images/tiles/cash.svg')),
  chat: () => blue(require('@mdi/svg/svg/chat-outline.svg')),
  chat_white: () => white(require('@mdi/svg/svg/chat-outline.svg')),
  copy: () => grey(require('@mdi/svg/svg/content-copy.svg')),
  crew_endorsement: () => own(require('@/resource/images/tiles/seafarer.svg')),
  ctm_banner_en: () => asFunction(own(require('@/resource/images/backgrounds/cash_en.svg'))),
  ctm_banner_zh: () => asFunction(own(require('@/resource/images/backgrounds/cash_zh.svg'))),
  ctm_benefits_1: () => asFunction(blue(require('@mdi/svg/svg/clock-fast.svg'))),
  ctm_benefits_2: () => asFunction(blue(require('@mdi/svg/svg/cash-check.svg'))),
  ctm_benefits_3: () => asFunction(blue(require('@mdi/svg/svg/shield-check-outline.svg'))),
  ctm_benefits_4: () => asFunction(blue(require('@mdi/svg/svg/earth.svg'))),
  ctm_fee_1_en: () => asFunction(own(require('@/resource/images/backgrounds/cash_fee_en.svg'))),
  ctm_fee_1_zh: () => asFunction(own(require('@/resource/images/backgrounds/cash_fee_zh.svg'))),
  ctm_list_dot: () => asFunction(blue(require('@mdi/svg/svg/circle.svg'))),
  diver: () => own(require('@/resource/images/tiles/diver.svg')),
  empty_message: () => blue(require('@mdi/svg/svg/message-text-outline.svg')),
  heli_service_support: () => own(require('@/resource/images/tiles/helicopter.svg')),
  icon_right: () => grey(require('@mdi/svg/svg/chevron-right.svg')),
  icon_white_allow: () => white(require('@mdi/svg/svg/arrow-right.svg')),
  icons_telphone: () => white(require('@mdi/svg/svg/phone.svg')),
  invoice_download: () => asFunction(blue(require('@mdi/svg/svg/file-download-outline.svg'))),
  more: () => grey(require('@mdi/svg/svg/dots-horizontal.svg')),
  ms_home_page_annual_survey: () => asFunction(blue(require('@mdi/svg/svg/clipboard-check-outline.svg'))),
  ms_home_page_calibration: () => asFunction(blue(require('@mdi/svg/svg/scale-balance.svg'))),
  ms_home_page_certification: () => asFunction(blue(require('@mdi/svg/svg/certificate-outline.svg'))),
  ms_home_page_debunkering: () => asFunction(blue(require('@mdi/svg/svg/pump.svg'))),
  ms_home_page_diver: () => asFunction(blue(require('@mdi/svg/svg/diving-scuba-mask.svg'))),
  ms_home_page_heli_service: () => asFunction(blue(require('@mdi/svg/svg/helicopter.svg'))),
  ms_home_page_inspection: () => asFunction(blue(require('@mdi/svg/svg/clipboard-search-outline.svg'))),
  ms_home_page_oil_spill: () => asFunction(blue(require('@mdi/svg/svg/water-alert-outline.svg'))),
  ms_home_page_tank_cleaning: () => asFunction(blue(require('@mdi/svg/svg/storage-tank-outline.svg'))),
  ms_home_page_tug_boat: () => asFunction(blue(require('@/resource/images/vessels/tug.svg'))),
  next: () => grey(require('@mdi/svg/svg/chevron-right.svg')),
  orderListEmptyData: () => own(require('@/resource/images/scenes/papers.svg')),
  send: () => blue(require('@mdi/svg/svg/send.svg')),
  service_details_go_home_btn: () => asFunction(blue(require('@mdi/svg/svg/home-outline.svg'))),
  shop_cart: () => ink(require('@mdi/svg/svg/cart-outline.svg')),
  tank_clean_support: () => own(require('@/resource/images/tiles/tank.svg')),
  tel: () => blue(require('@mdi/svg/svg/phone-outline.svg')),
})

export const marineMatch = onFirstUse({
  hot: () => red(require('@mdi/svg/svg/fire.svg')),
  icon_Tracking: () => blue(require('@mdi/svg/svg/map-marker-path.svg')),
  marineMatchAdd: () => own(require('@/resource/images/brand/request.svg')),
  supplyCheck: () => amber(require('@mdi/svg/svg/information.svg')),
  supplyDown: () => grey(require('@mdi/svg/svg/chevron-down.svg')),
  supplyLeftBigBlue: () => own(require('@/resource/images/labels/step.svg')),
  supplyRight: () => grey(require('@mdi/svg/svg/chevron-right.svg')),
  supplyStep1: () => own(require('@/resource/images/progress/step_1.svg')),
  supplyStep2: () => own(require('@/resource/images/progress/step_2.svg')),
  supplyStep3: () => own(require('@/resource/images/progress/step_3.svg')),
  timeLine: () => blue(require('@mdi/svg/svg/record-circle-outline.svg')),
})

export const bunkering = onFirstUse({
  bg_oil_down: () => asFunction(own(require('@/resource/images/backgrounds/fall.svg'))),
  bg_oil_up: () => asFunction(own(require('@/resource/images/backgrounds/rise.svg'))),
  bunker_edit: () => asFunction(blue(require('@mdi/svg/svg/pencil-outline.svg'))),
  download_white: () => white(require('@mdi/svg/svg/download.svg')),
  port_empty: () => asFunction(own(require('@/resource/images/scenes/quay.svg'))),
})

export const insurance = onFirstUse({
  cargo: () => blue(require('@mdi/svg/svg/package-variant-closed.svg')),
  draft: () => blue(require('@mdi/svg/svg/file-document-edit-outline.svg')),
  email: () => blue(require('@mdi/svg/svg/email-outline.svg')),
  hotline: () => blue(require('@mdi/svg/svg/phone-outline.svg')),
  hull: () => blue(require('@mdi/svg/svg/ferry.svg')),
  liability: () => blue(require('@mdi/svg/svg/shield-account-outline.svg')),
  medical: () => blue(require('@mdi/svg/svg/medical-bag.svg')),
  quotations: () => blue(require('@mdi/svg/svg/account-group-outline.svg')),
  security_bond: () => blue(require('@mdi/svg/svg/file-certificate-outline.svg')),
  steps: () => blue(require('@mdi/svg/svg/clock-fast.svg')),
  towage: () => blue(require('@/resource/images/vessels/tug.svg')),
  wechat: () => green(require('@mdi/svg/svg/wechat.svg')),
  whats_app: () => green(require('@mdi/svg/svg/whatsapp.svg')),
})

export const portAgency = onFirstUse({
  add_more: () => blue(require('@mdi/svg/svg/plus-circle-outline.svg')),
  no_ship: () => own(require('@/resource/images/scenes/sea.svg')),
})

export const qrCode = onFirstUse({
  weChat: () => green(require('@mdi/svg/svg/wechat.svg')),
  whatsApp: () => green(require('@mdi/svg/svg/whatsapp.svg')),
})
