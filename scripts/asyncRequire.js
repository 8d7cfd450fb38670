const asyncRequire = require('expo/internal/async-require-module')

/** Stands behind every `import()`. In a browser, what several later screens share comes with the first of them. */
const requireWithShared = (...parameters) =>
  globalThis.sharedCode
    ? globalThis.__loadBundleAsync(globalThis.sharedCode).then(() => asyncRequire(...parameters))
    : asyncRequire(...parameters)

module.exports = Object.assign(requireWithShared, asyncRequire)
