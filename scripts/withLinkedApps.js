const { withAndroidManifest } = require('expo/config-plugins')

const SCHEMES = ['weixin', 'whatsapp', 'line', 'tel']

/** Android only tells whether another application can open a link when its scheme is declared. */
module.exports = (config) =>
  withAndroidManifest(config, (result) => {
    const queries = SCHEMES.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }))
    const { manifest } = result.modResults
    manifest.queries = [{ intent: [...(manifest.queries?.[0]?.intent ?? []), ...queries] }]
    return result
  })
