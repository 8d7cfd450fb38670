/** Only older Android keeps its download folder from applications. */
export const storagePermission = { isGranted: async () => true, ask: async () => true }
