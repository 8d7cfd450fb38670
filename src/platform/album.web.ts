/** A browser has no album: a picture can only be downloaded. */
export const album = {
  isThere: false,
  ask: async () => false,
  add: async (_picture: string) => {},
}
