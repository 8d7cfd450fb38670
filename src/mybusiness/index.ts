export { BizbarIcon } from './BizbarIcon'
export * from './toolEntries'
