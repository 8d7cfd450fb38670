/** Places at the end of a path, and a query that has some: "/{id}", "?deviceId={deviceId}". */
const AT_THE_END = /(?:\/\{\w+\??\})*(?:\?[^{}]*\{.*)?$/

/** An operator's own list of paths names no places. What follows a path is the same everywhere. */
export const withPlaces = (path: string, builtIn: string) =>
  /[{?]/.test(path) ? path : path.replace(/\/$/, '') + (AT_THE_END.exec(builtIn)?.[0] ?? '')
