const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

const SETTINGS = ['fontScale', 'density', 'fontWeightAdjustment', 'locale', 'layoutDirection']

/** Android starts the application anew when one of these settings changes, and a form that is open would be gone. */
module.exports = (config) =>
  withAndroidManifest(config, (result) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(result.modResults)
    const known = activity['android:configChanges']?.split('|') ?? []
    activity['android:configChanges'] = [...new Set([...known, ...SETTINGS])].join('|')
    return result
  })
