export { HomeStore } from './HomeStore'
export { ToolGroup } from './tools/ToolGroup'
export { ToolsTabPage } from './tools/ToolsTabPage'
export { UnreadTabIcon } from './UnreadTabIcon'

/** The alert flags of the home screen: each is set once its alert has been dealt with. */
export const KEY_SET_PRIVACY_POLICY = 'privacyPolicy'
export const KEY_SET_LANGUAGE = 'language'
