const { register } = require('tsx/cjs/api')
const { stage } = require('./scripts/stage')
const { locales, permissions, privacyManifests } = require('./scripts/storeEntries')

const unregister = register()
const { deployment } = require('./settings')
if (stage !== 'local') {
  const { faultsOf } = require('./settings/faults')
  // The tables of the operations take the stage's paths, and are compared with them here.
  const { paths } = deployment
  deployment.paths = {}
  const { operations } = require('./scripts/operations')
  deployment.paths = paths
  const faults = faultsOf(stage, deployment, operations)
  if (faults.length > 0) throw new Error(`settings/${stage}.ts cannot be built:\n  ${faults.join('\n  ')}`)
}
unregister()

/** Links to the web site open the application, once the site has confirmed that they belong together. */
function siteLinks({ host, pathname }) {
  const data = { scheme: 'https', host, pathPrefix: pathname }
  const filter = { action: 'VIEW', autoVerify: true, data: [data], category: ['BROWSABLE', 'DEFAULT'] }
  return { ios: { associatedDomains: [`applinks:${host}`] }, android: { intentFilters: [filter] } }
}

/** The stores take each build number once. */
function buildNumber() {
  const { BUILD_NUMBER = '' } = process.env
  if (/^[1-9]\d*$/.test(BUILD_NUMBER)) return BUILD_NUMBER
  if (BUILD_NUMBER || stage.startsWith('pro'))
    throw new Error(`BUILD_NUMBER must be a whole number, higher than at the last upload: "${BUILD_NUMBER}"`)
  return '1'
}

/** For the one Android build that installs its new releases itself: Google's store refuses this permission. */
const installing = deployment.channels.android === 'HRB-ANDROID-CHINA' && {
  permissions: ['android.permission.REQUEST_INSTALL_PACKAGES'],
}

/** Both systems refuse calls over http otherwise. */
const usesHttp = JSON.stringify(deployment).includes('"http:')

// An iPhone takes no notice of this where another entry stands beside it.
const transport = usesHttp && { NSAppTransportSecurity: { NSAllowsArbitraryLoads: true } }

/** What `app.json` says, with what the stage says of the application in the stores. */
module.exports = ({ config }) => {
  const { store, updates } = deployment
  const { codeSigningMetadata, ...onlyBuilt } = config.updates
  // Nobody can confirm the sample's site, and who signs for himself may not name one.
  const links = stage === 'local' ? {} : siteLinks(new URL(store.appDomainPrefix))
  const build = buildNumber()
  return {
    ...config,
    name: store.name,
    // Scripts of one stage must not reach the phones of another, whatever its update server answers.
    runtimeVersion: `${config.version}-${stage}`,
    locales,
    plugins: [
      ...config.plugins,
      ['./scripts/withStage.js', stage],
      ...(usesHttp ? ['./scripts/withPlainHttp.js'] : []),
      ...(stage === 'local' ? [] : ['./scripts/withOwnKey.js']),
    ],
    ios: {
      ...config.ios,
      ...links.ios,
      bundleIdentifier: store.bundleIdentifier,
      buildNumber: build,
      // Only https, of which nobody has to be told.
      config: { usesNonExemptEncryption: false },
      infoPlist: { ...config.ios.infoPlist, ...permissions, ...transport },
      privacyManifests,
    },
    android: {
      ...config.android,
      ...links.android,
      ...installing,
      package: store.package,
      versionCode: Number(build),
      googleServicesFile: store.googleServicesFile ?? undefined,
    },
    updates: updates
      ? { ...config.updates, url: updates.server, codeSigningCertificate: updates.certificate }
      : onlyBuilt,
  }
}
