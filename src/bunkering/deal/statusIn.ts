/** Servers have two codes for an offer whose bunkers have arrived. */
export const statusIn = (code = '') => (code === 'I_P' ? 'V' : code)
