interface Feature {
  properties?: object
}

/** The place of a list whose property has exactly this value. Without a key, it is the first. */
export function matchExactVessel<Place extends Feature>(
  list: readonly Place[] | undefined,
  value: unknown,
  key?: string,
) {
  if (!Array.isArray(list)) return list
  if (key) return list.find(({ properties = {} }) => (properties as Record<string, unknown>)[key] === value)
  console.warn('[VesselUtils] matchExactVessel matchKey 为空')
  return list[0]
}
