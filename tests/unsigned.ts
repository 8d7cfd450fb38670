/** A record with the addresses of its files as they are stored: forms send them back as they have read them, signed. */
export const unsigned = <Value>(value: Value): Value =>
  JSON.parse(JSON.stringify(value).replace(/\?sign=\d+/g, ''))
