export const operatingSystem = { name: 'web', version: '' }

/** A browser does not tell. */
export const phoneBrand = ''
