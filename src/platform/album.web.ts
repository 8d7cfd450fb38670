/** A browser has no album; whoever wants to save there offers the picture as a download. */
export const album = {
  ask: async () => false,
  add: async (_picture: string) => {},
}
