/** Servers have two codes for an offer whose bunkers have arrived, and may write "Z" as "z". */
export function statusIn(code = '') {
  const status = code.toUpperCase()
  return status === 'I_P' ? 'V' : status
}
