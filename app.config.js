const { UPDATE_SERVER, EXPO_PUBLIC_APP_LINK_URL } = process.env

/** Links to the web site open the application, once the site has confirmed that they belong together. */
function siteLinks({ host, pathname }) {
  const data = { scheme: 'https', host, pathPrefix: pathname }
  const filter = { action: 'VIEW', autoVerify: true, data: [data], category: ['BROWSABLE', 'DEFAULT'] }
  return { ios: { associatedDomains: [`applinks:${host}`] }, android: { intentFilters: [filter] } }
}

/** What `app.json` says, with the servers of this build. */
module.exports = ({ config }) => {
  const links = EXPO_PUBLIC_APP_LINK_URL ? siteLinks(new URL(EXPO_PUBLIC_APP_LINK_URL)) : {}
  return {
    ...config,
    ios: { ...config.ios, ...links.ios },
    android: { ...config.android, ...links.android },
    updates: { ...config.updates, url: UPDATE_SERVER || undefined },
  }
}
