import { LOCAL_SERVER } from './environment'

export const TIMEOUT = 20_000
export const BASE_URL = `${LOCAL_SERVER}/api/`
