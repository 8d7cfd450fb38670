import { amber, asFunction, blue, grey, ink, onFirstUse, own, red, white } from './paint'

export const shipSupply = onFirstUse({
  available_soon: () => own(require('@/resource/images/scenes/soon.svg')),
  cart_port_anchor: () => blue(require('@mdi/svg/svg/anchor.svg')),
  column_grid: () => grey(require('@mdi/svg/svg/view-grid-outline.svg')),
  column_line: () => grey(require('@mdi/svg/svg/view-agenda-outline.svg')),
  contact_us_copy: () => blue(require('@mdi/svg/svg/content-copy.svg')),
  contact_us_phone: () => blue(require('@mdi/svg/svg/phone-outline.svg')),
  details_btn_like_red: () => asFunction(red(require('@mdi/svg/svg/heart.svg'))),
  global_icon: () => blue(require('@mdi/svg/svg/earth.svg')),
  icon_empty_box: () => asFunction(own(require('@/resource/images/scenes/box.svg'))),
  img_coupon_left: () => asFunction(own(require('@/resource/images/backgrounds/coupon_left.svg'))),
  img_coupon_right: () => asFunction(own(require('@/resource/images/backgrounds/coupon_right.svg'))),
  img_decoration_belt: () => asFunction(own(require('@/resource/images/backgrounds/belt.svg'))),
  img_decoration_bg: () => asFunction(own(require('@/resource/images/backgrounds/frame.svg'))),
  img_indicator: () => asFunction(own(require('@/resource/images/progress/underline.svg'))),
  img_label_price: () => asFunction(own(require('@/resource/images/labels/discount.svg'))),
  loding_logo: () => white(require('@/resource/images/brand/mark_plain.svg')),
  network_warning: () => red(require('@mdi/svg/svg/wifi-alert.svg')),
  panel_filter_icon: () => grey(require('@mdi/svg/svg/filter-variant.svg')),
  save_as_email: () => blue(require('@mdi/svg/svg/email-outline.svg')),
  supply_category_btn_down: () => asFunction(grey(require('@mdi/svg/svg/chevron-down.svg'))),
  supply_category_btn_up: () => asFunction(grey(require('@mdi/svg/svg/chevron-up.svg'))),
  supply_product_details_btn_like: () => grey(require('@mdi/svg/svg/heart-outline.svg')),
  supply_product_details_btn_store_dark: () => ink(require('@mdi/svg/svg/storefront-outline.svg')),
  tab_my_cart_nor: () => grey(require('@mdi/svg/svg/cart-outline.svg')),
  tag_brand_cn: () => asFunction(own(require('@/resource/images/labels/brand_zh.svg'))),
  tag_brand_en: () => asFunction(own(require('@/resource/images/labels/brand_en.svg'))),
  tag_global_cn: () => asFunction(own(require('@/resource/images/labels/global_zh.svg'))),
  tag_global_en: () => asFunction(own(require('@/resource/images/labels/global_en.svg'))),
  tag_hrb_cn: () => asFunction(own(require('@/resource/images/labels/harborly_zh.svg'))),
  tag_hrb_en: () => asFunction(own(require('@/resource/images/labels/harborly_en.svg'))),
  tag_ledra_cn: () => asFunction(own(require('@/resource/images/labels/ledra_zh.svg'))),
  tag_ledra_en: () => asFunction(own(require('@/resource/images/labels/ledra_en.svg'))),
})

export const shipSupplyRFQ = onFirstUse({
  detail_store_icon: () => ink(require('@mdi/svg/svg/storefront-outline.svg')),
  list_tip_icon: () => amber(require('@mdi/svg/svg/information.svg')),
})

export const shipSupplyOrder = onFirstUse({
  order_completed_icon: () => own(require('@/resource/images/labels/completed.svg')),
})

export const details = onFirstUse({
  acceptQuotaion: () => blue(require('@mdi/svg/svg/handshake-outline.svg')),
  addToCart: () => blue(require('@mdi/svg/svg/cart-plus.svg')),
  chat: () => blue(require('@mdi/svg/svg/chat-outline.svg')),
  next: () => grey(require('@mdi/svg/svg/chevron-right.svg')),
  payOO: () => blue(require('@mdi/svg/svg/credit-card-outline.svg')),
  sendMM: () => blue(require('@mdi/svg/svg/send-outline.svg')),
  startOrder: () => blue(require('@mdi/svg/svg/clipboard-text-outline.svg')),
  viewProduct: () => blue(require('@mdi/svg/svg/eye-outline.svg')),
})
