/** The home screen tells the tab bar that it has come up. */
export const SERVICESCENTER = 'SERVICESCENTER'

/** The home screen tells the tab bar, with a flag, whether its entries have gone out of sight. */
export const SHOW_TO_TOP = 'showToTopButton'

/** The tab bar sends the home screen back to its top. */
export const SCROLL_TO_TOP = 'scrollToTopNotification'

/** The alert flags of the home screen: each is set once its alert has been dealt with. */
export const KEY_SET_PRIVACY_POLICY = 'KEY_SET_PRIVACY_POLICY'
export const KEY_SET_LANGUAGE = 'language'
