export { UserStore } from './UserStore'
