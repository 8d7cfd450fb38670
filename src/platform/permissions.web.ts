/** A page saves through the browser, which needs no permission. */
export const storagePermission = { isGranted: async () => true, ask: async () => true }
