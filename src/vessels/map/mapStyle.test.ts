/*
 * Checks how the addresses inside a map style become ones that can be fetched, which of them get
 * the access token, and what happens to a style that is incomplete or partly not understood. The
 * tests of single addresses use a made-up service. Those that load a style put their own `fetch`
 * in the global one and leave it there, so a new test of `loadStyle` has to set its own before the
 * call.
 */
import { services } from '@services/app'
import type { StyleSpecification } from 'maplibre-gl'
import { MAP_ACCESS_TOKEN, MAPBOX_HOST, MAPBOX_URL } from '@/core/settings/ApiEndpoints'
import { loadStyle, openAddress, withoutFaults, withToken } from '@/platform/mapStyle'

/**
 * The plus is there to be encoded: it has to arrive as `%2B`, since a bare plus in a query can be
 * read as a space.
 */
const service = { host: 'https://tiles.example/', token: 'a+b' }

test.each([
  ['mapbox://styles/quay/7w?fresh=true&optimize=true', 'styles/v1/quay/7w?fresh=true&optimize=true'],
  ['mapbox://sprites/quay/7w', 'styles/v1/quay/7w/sprite'],
  ['mapbox://fonts/quay/{fontstack}/{range}.pbf', 'fonts/v1/quay/{fontstack}/{range}.pbf'],
  ['mapbox://quay.land,quay.sea', 'v4/quay.land,quay.sea.json?secure'],
])('%s is an address of the map service', (address, path) => {
  expect(openAddress(address, service)).toBe(service.host + path)
})

test('the token goes to the map service alone', () => {
  // The second address equals the host up to its closing slash, so a comparison that left out the
  // slash would give it the token too.
  const addresses = [
    'https://tiles.example/v4/a.json?secure',
    'https://tiles.example.net/a',
    'https://sea.example/a',
  ]
  expect(addresses.map((address) => withToken(address, service))).toEqual([
    'https://tiles.example/v4/a.json?secure&access_token=a%2Bb',
    ...addresses.slice(1),
  ])
})

test('phones and browsers get the operator’s style with addresses that they can ask for', async () => {
  const ask = jest.fn((address: string) => services.request(address))
  Object.assign(global, { fetch: ask })
  const style = await loadStyle(MAPBOX_URL, { host: MAPBOX_HOST, token: MAP_ACCESS_TOKEN })
  expect(ask).toHaveBeenCalledWith(expect.stringMatching(/sea\?fresh=true&optimize=true&access_token=/))
  const { sources, sprite, glyphs } = style
  // Taken from the JSON text, so that an address counts however deep it lies in a source.
  const addresses = JSON.stringify({ sources, sprite, glyphs }).match(/\w+:\/\/[^"]+/g) ?? []
  expect(addresses.filter((address) => address.startsWith(MAPBOX_HOST))).toHaveLength(3)
  expect(addresses.filter((address) => !address.startsWith('http'))).toEqual([])
})

test.each(['layers', 'sources'])('a style without its %s has not come', async (part) => {
  // The computed key comes last and overwrites the filled part. JSON has no `undefined`, so the
  // answer lacks that part altogether.
  const style = { version: 8, layers: [], sources: {}, [part]: undefined }
  Object.assign(global, { fetch: async () => Response.json(style) })
  await expect(loadStyle(MAPBOX_URL, service)).rejects.toThrow('nothing to draw')
})

test('what a map does not understand of a style leaves the rest', () => {
  const layer = (id: string, paint: object) => ({ id, type: 'fill', source: 'land', paint })
  const layers = Array.from({ length: 11 }, (_, index) => layer(`${index}`, { 'fill-color': 'red', glow: 1 }))
  const style = { version: 8, fog: {}, sources: { land: {}, 'land.high': {} }, layers }
  const rest = withoutFaults(style as unknown as StyleSpecification, [
    'fog.range: array expected',
    'sources.land.high.type: expected one of [vector], "array" found',
    'layers[1].paint.glow: unknown property "glow"',
    'layers[2].paint.glow: unknown property "glow"',
    'layers[2].paint.fill-color[0]: Unknown expression "light"',
  ])
  expect(rest).toMatchObject({ version: 8, layers: { length: 10 } })
  expect(Object.keys(rest)).not.toContain('fog')
  // Layer 2 is gone and layer 3 has moved to its place with `glow` intact: the numbers in the
  // faults mean positions before anything was dropped.
  expect(rest.layers.slice(0, 3).map(({ id, paint }) => [id, Object.keys(paint ?? {})])).toEqual([
    ['0', ['fill-color', 'glow']],
    ['1', ['fill-color']],
    ['3', ['fill-color', 'glow']],
  ])
})
