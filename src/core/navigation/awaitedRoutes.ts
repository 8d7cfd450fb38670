/**
 * Routes that are led to already, and open "ComingSoonScreen" until their screens are there. Each business names its own in
 * `awaited.ts`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the businesses fill it
export interface AwaitedRoutes {}
