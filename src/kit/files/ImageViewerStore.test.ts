import { DocumentsStore } from '@/common/files/DocumentsStore'
import { buildImageArrayData, ImageViewerStore } from './ImageViewerStore'

const section = (display: string, ...names: string[]) => {
  const documents = names.map((name) => ({
    uri: name,
    name,
    type: 'image/png',
    deleted: name.startsWith('-') ? 1 : 0,
  }))
  return { display, documentObservable: Object.assign(new DocumentsStore(), { documents }) }
}
const stored = { display: 'Old', imageArray: [{ remoteUri: 'o1' }, { imagePath: 'o2' }] }

test.each<[string, object[], number, number, object]>([
  [
    'the last section',
    [section('Deck', 'd1', 'd2'), section('Hold', 'h1', 'h2', 'h3'), section('Bridge', 'b1')],
    2,
    0,
    { imageIndex: 5, shown: { url: 'b1', display: 'Bridge', selectIndex: 1, count: 1 } },
  ],
  [
    'a new picture beside stored ones and a removed one',
    [section('Deck', '-d1', 'd2'), stored, section('Hold', 'h1', 'h2')],
    2,
    1,
    { imageIndex: 4, shown: { url: 'h2', selectIndex: 2, count: 2 } },
  ],
  ['a stored one', [section('Deck', 'd1'), stored], 1, 1, { imageIndex: 1, shown: { url: 'o2' } }],
])('the viewer opens with the picture that was pressed: %s', (_, data, labelIndex, imageIndex, expected) => {
  const viewer = new ImageViewerStore({ data, labelIndex, imageIndex })
  expect({ imageIndex: viewer.imageIndex, shown: viewer.imageData[viewer.imageIndex] }).toMatchObject(
    expected,
  )
})

test('a browser gets the addresses of the sections that have pictures', () => {
  const sections = [
    { display: 'Deck', imageArray: ['a', null, { remoteUri: 'b' }] },
    { display: 'Hold', imageArray: [] },
    { display: 'Bridge' },
  ]
  expect(buildImageArrayData(sections, 'remoteUri')).toEqual([
    { display: 'Deck', imageUrls: ['a', { url: 'b' }] },
  ])
})
