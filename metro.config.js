const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

config.resolver.assetExts.push('svg')
config.resolver.sourceExts = config.resolver.sourceExts.filter((extension) => extension !== 'svg')

module.exports = config
