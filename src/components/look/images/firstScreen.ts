import { blue, grey, ink, onFirstUse, own, white } from './paint'

// The first screen takes its pictures from here: `images` brings along some six hundred, and comes after it.

/** These stand among the other icons too. */
export const firstIcons = {
  close_w: () => white(require('@mdi/svg/svg/close.svg')),
  home_logo: () => own(require('@/resource/images/brand/logo_white.svg')),
  menuicon: () => ink(require('@mdi/svg/svg/menu.svg')),
  noResult: () => own(require('@/resource/images/scenes/search.svg')),
  search: () => grey(require('@mdi/svg/svg/magnify.svg')),
  serverError: () => own(require('@/resource/images/scenes/offline.svg')),
}

export const icon = onFirstUse(firstIcons)

export const banner = onFirstUse({
  chinese: () => own(require('@/resource/images/backgrounds/home_zh.svg')),
  english: () => own(require('@/resource/images/backgrounds/home_en.svg')),
})

export const tabBar = onFirstUse({
  ic_home_app: () => grey(require('@mdi/svg/svg/home-outline.svg')),
  ic_home_app_selected: () => blue(require('@mdi/svg/svg/home.svg')),
  ic_home_me_selected: () => blue(require('@mdi/svg/svg/account-circle.svg')),
  ic_home_to_top: () => blue(require('@mdi/svg/svg/arrow-up-circle.svg')),
  ic_me: () => grey(require('@mdi/svg/svg/account-circle-outline.svg')),
  ic_me_selected: () => blue(require('@mdi/svg/svg/account-circle.svg')),
  ic_my_order: () => grey(require('@mdi/svg/svg/clipboard-text-outline.svg')),
  ic_my_order_selected: () => blue(require('@mdi/svg/svg/clipboard-text.svg')),
  ic_notification: () => grey(require('@mdi/svg/svg/message-text-outline.svg')),
  ic_notification_selected: () => blue(require('@mdi/svg/svg/message-text.svg')),
  ic_service_center: () => grey(require('@mdi/svg/svg/face-agent.svg')),
  ic_service_center_selected: () => blue(require('@mdi/svg/svg/face-agent.svg')),
})

/** Chartering, supply, bunkering, port agency, crewing, ship sales, marine services, insurance. */
export const homeEntryPoint = [
  white(require('@mdi/svg/svg/ferry.svg')),
  white(require('@mdi/svg/svg/package-variant-closed.svg')),
  white(require('@mdi/svg/svg/barrel.svg')),
  white(require('@mdi/svg/svg/pier-crane.svg')),
  white(require('@mdi/svg/svg/account-hard-hat.svg')),
  white(require('@mdi/svg/svg/tag.svg')),
  white(require('@mdi/svg/svg/tools.svg')),
  white(require('@mdi/svg/svg/shield-check.svg')),
] as const
