const isOwn = (file = 'node_modules') => !file.includes('node_modules')

module.exports = (api) => {
  const test = api.env('test')
  return {
    // Tests run what phones run: jest names no engine, and would get scripts for those of years ago.
    presets: [['babel-preset-expo', { unstable_transformProfile: 'hermes-stable' }]],
    // Jest has no dynamic import of its own; screens and languages are loaded with it.
    plugins: test ? ['dynamic-import-node'] : [],
    // The preset drops class fields that start without a value, and MobX would not observe them.
    overrides: [{ test: isOwn, plugins: [['@babel/plugin-transform-class-properties', { loose: true }]] }],
  }
}
