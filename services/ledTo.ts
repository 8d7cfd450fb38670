import { deployment } from '../settings'

const { addresses, outside, AliOSS } = deployment
const named = [...Object.values(addresses), ...Object.values(outside), AliOSS.endpoint]

/** Where the application looks for the servers. The longer ones come first, since one may begin another. */
export const origins = [
  ...new Set(named.filter((one) => one.startsWith('http')).map((one) => new URL(one).origin)),
].sort((one, other) => other.length - one.length)

/** The text with each of these servers at `origin`: the local services stand in for all of them. */
export const ledTo = (origin: string, text: string) =>
  origins.reduce((led, own) => led.replaceAll(own, origin), text)
