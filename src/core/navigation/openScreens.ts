/** What tells two screens of a route apart, by the parameters that each is opened with. */
export type IdOf = (route: { params?: object }) => string | undefined

/** Routes that can be open several times, each for a thing of its own. Every `routes.ts` names its own. */
export const routeIds: Record<string, IdOf | undefined> = {}
