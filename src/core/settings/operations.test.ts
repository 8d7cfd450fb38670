const { tables }: { tables: object[] } = require('../../../scripts/operations')

test('no two operations have one name: by it, a stage gives each its own path', () => {
  const names = tables.flatMap((table) => Object.keys(table))
  expect(names.filter((name, index) => names.indexOf(name) < index)).toEqual([])
})
