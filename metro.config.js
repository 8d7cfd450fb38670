const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

config.resolver.assetExts.push('svg')
config.resolver.sourceExts = config.resolver.sourceExts.filter((extension) => extension !== 'svg')

// A module runs when it is first used, so that the start does not pay for what comes later.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })

module.exports = config
