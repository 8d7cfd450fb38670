/**
 * Which file an address means: servers sign it anew at each reading, and what they add says nothing of the file. Only some name
 * the file itself after the "?".
 */
export const fileAt = (address?: string | null) =>
  address?.match(/[?&]path=([^&]*)/)?.[1] ?? address?.replace(/[?#].*$/, '') ?? ''
