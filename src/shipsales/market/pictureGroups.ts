import type { VesselPhoto } from '../records'

/** The photos as their seller has ordered them: each run of one label is a group. */
export function pictureGroups(photos: readonly VesselPhoto[]) {
  const groups: VesselPhoto[][] = []
  for (const photo of photos) {
    const last = groups.at(-1)
    if (last && last[0]?.labelKey === photo.labelKey) last.push(photo)
    else groups.push([photo])
  }
  return groups
}
