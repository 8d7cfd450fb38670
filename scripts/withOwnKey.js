const { withAppBuildGradle } = require('expo/config-plugins')

const DEBUG_KEY = /(\n\s*release \{[^}]*?)\n\s*signingConfig signingConfigs\.debug/

/** Everybody has the debug key: a release has none until its build is given the operator's. */
module.exports = (config) =>
  withAppBuildGradle(config, (result) => {
    const contents = result.modResults.contents.replace(DEBUG_KEY, '$1')
    if (contents.split('signingConfig signingConfigs.debug').length > 2)
      throw new Error('android/app/build.gradle still signs releases with the debug key')
    result.modResults.contents = contents
    return result
  })
