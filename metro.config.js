const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

config.resolver.assetExts.push('svg')
config.resolver.sourceExts = config.resolver.sourceExts.filter((extension) => extension !== 'svg')

// The look tables export themselves as a whole too.
config.resolver.requireCycleIgnorePatterns.push(/components\/look\//)

// A module runs when it is first used, so that the start does not pay for what comes later.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })

// A build's settings are written into its modules, so modules of another build must not be reused.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify(settings.sort())

module.exports = config
