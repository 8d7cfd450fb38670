export { ChatManager } from './ChatManager'
export { Client } from './Client'
export { EventEmitter } from './EventEmitter'
export { IMConstant } from './IMConstant'

/** The phone shows notifications in one way only. */
export const APNs = {
  setApnsDisplayStyle: (_style?: unknown) =>
    console.log('[im_sdk] setApnsDisplayStyle init-----------------'),
}
