const { getDefaultConfig } = require('expo/metro-config')
const { withFirstPictures } = require('./scripts/firstPictures')
const { stage, file: chosenStage } = require('./scripts/stage')

const config = getDefaultConfig(__dirname)

config.resolver.assetExts.push('svg')
config.resolver.sourceExts = config.resolver.sourceExts.filter((extension) => extension !== 'svg')

// The look tables export themselves as a whole too.
config.resolver.requireCycleIgnorePatterns.push(/components\/look\//)

// A module runs when it is first used, so that the start does not pay for what comes later.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })

// The bundle holds the settings of its own stage alone.
console.log(`Stage: ${stage}`)
const settingsIndex = require.resolve('./settings/index.ts')
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform)
  return found.filePath === settingsIndex ? { ...found, filePath: chosenStage } : found
}

// These are written into the modules, so modules of another build must not be reused.
const settings = Object.entries(process.env).filter(
  ([name]) => name === 'STAGE' || name.startsWith('EXPO_PUBLIC_'),
)
config.cacheVersion = JSON.stringify(settings.sort())

config.transformer.asyncRequireModulePath = require.resolve('./scripts/asyncRequire')

// The bundler lets the page read what several later screens share before it draws. It comes with the first of them
// instead, and all that the page reads of it is its address.
const serialize = config.serializer.customSerializer
config.serializer.customSerializer = async (entry, preModules, graph, options) => {
  const output = await serialize(entry, preModules, graph, options)
  const shared = output.artifacts?.find(({ filename }) => /\/__common-\w+\.js$/.test(filename))
  if (!shared) return output
  for (const artifact of output.artifacts) {
    if (artifact.type === 'js' && !artifact.metadata.isAsync)
      artifact.source = withFirstPictures(artifact.source)
  }
  shared.metadata.isAsync = true
  const folder = (graph.transformOptions.customTransformOptions?.baseUrl ?? '').replace(/\/+$/, '')
  output.artifacts.unshift({
    ...shared,
    filename: shared.filename.replace('__common', 'sharedCode'),
    source: `globalThis.sharedCode = ${JSON.stringify(`${folder}/${shared.filename}`)}`,
    metadata: { isAsync: false, requires: [] },
  })
  return output
}

module.exports = config
