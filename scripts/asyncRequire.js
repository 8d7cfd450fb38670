const asyncRequire = require('expo/internal/async-require-module')

/** In a browser, what several later screens share comes with the first of them. */
const requireWithShared = (...parameters) =>
  globalThis.sharedCode
    ? globalThis.__loadBundleAsync(globalThis.sharedCode).then(() => asyncRequire(...parameters))
    : asyncRequire(...parameters)

let texts

/** The texts of all later screens. What loads them comes through here too. */
function laterTexts() {
  if (!texts && globalThis.loadLaterTexts) {
    texts = Promise.resolve()
    texts = globalThis.loadLaterTexts().catch((error) => {
      texts = undefined
      throw error
    })
  }
  return texts
}

/** Stands behind every `import()`. */
async function requireWithTexts(...parameters) {
  const [module] = await Promise.all([requireWithShared(...parameters), laterTexts()])
  return module
}

module.exports = Object.assign(requireWithTexts, asyncRequire)
