/** What tells two screens of a route apart, by the parameters that each is opened with. */
export type IdOf = (route: { params?: object }) => string | undefined

/** Routes that can be open several times, each for a thing of its own. Every `routes.ts` names its own. */
export const routeIds: Record<string, IdOf | undefined> = {}

/** Of pages that have several names: the first, by each of them. */
export const firstNames = new Map<string, string>()

/** The page that a route opens, and the thing that it is for: the same under all names of the page. */
export const pageOf = ({ name, params }: { name: string; params?: object }) =>
  [firstNames.get(name) ?? name, routeIds[name]?.({ params })].filter(Boolean).join(' ')
