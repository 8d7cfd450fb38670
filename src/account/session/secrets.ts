const secrets = ['password', 'verifyCode', 'sessionId', 'scene', 'sig', 'token']

/** The record without what proves who the user is: that serves one call, and is kept nowhere. */
export const withoutSecrets = <Fields extends object>(record: Fields) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !secrets.includes(name))) as Fields
