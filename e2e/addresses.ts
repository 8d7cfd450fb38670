/**
 * Builds the tests' local addresses; an unset or empty variable leaves the usual port.
 */
const at = (port = '') => `http://localhost:${port}`

export const SERVICES = at(process.env.SERVICES_PORT || '4000')
export const SITE = at(process.env.SITE_PORT || '4100')
