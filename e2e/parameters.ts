/** What the screens are opened with; a route that is missing here takes none. */
export const parameters: Record<string, object> = {
  ImageBrowser: { images: [{ url: 'http://localhost:4000/pictures/ship.svg' }], index: 0 },
}
