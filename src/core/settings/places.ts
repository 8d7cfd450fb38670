/** Places at the end of a path, and a query that has some: "/{id}", "?deviceId={deviceId}". */
const AT_THE_END = /(?:\/\{\w+\??\})*(?:\?[^{}]*\{.*)?$/

/** An operator's own list of paths names no places, and may begin each with a "/". What follows a path is the same everywhere. */
export function withPlaces(path: string, builtIn: string) {
  const own = path.replace(/^\//, '')
  return /[{?]/.test(own) ? own : own.replace(/\/$/, '') + (AT_THE_END.exec(builtIn)?.[0] ?? '')
}
