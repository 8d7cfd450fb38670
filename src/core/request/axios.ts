/** By name: a default import runs its module at once, and the first screen is drawn without the network library. */
export { default as axios } from 'axios'
