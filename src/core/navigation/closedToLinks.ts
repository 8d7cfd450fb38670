/** Routes that only the application itself opens. Every `routes.ts` names its own. */
export const closedToLinks = new Set<string>()
