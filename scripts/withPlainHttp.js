const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/** Android refuses calls over http, unless the application says that it makes some. */
module.exports = (config) =>
  withAndroidManifest(config, (result) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(result.modResults)
    application.$['android:usesCleartextTraffic'] = 'true'
    return result
  })
