/** What `app.json` says, with the update server of this build. */
module.exports = ({ config }) => ({
  ...config,
  updates: { ...config.updates, url: process.env.UPDATE_SERVER || undefined },
})
