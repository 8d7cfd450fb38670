const isOthers = process.env.npm_lifecycle_event === 'others'

/** `npm run others` has its own tests. Both go by one configuration, and what Babel has made serves both. */
module.exports = (files) => ({
  filtered: files.filter((test) => test.includes('.others.') === isOthers).map((test) => ({ test })),
})
