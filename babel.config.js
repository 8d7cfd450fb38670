module.exports = (api) => {
  const test = api.env('test')
  return {
    presets: ['babel-preset-expo'],
    // Jest has no dynamic import of its own; screens and languages are loaded with it.
    plugins: test ? ['dynamic-import-node'] : [],
  }
}
