import { autorun } from 'mobx'
import { ObsUuKeyArray } from './ObsUuKeyArray'

test('holds one item for each key, and tells who watches it', () => {
  const lines = new ObsUuKeyArray<{ grade?: string; min?: number }>({ key: 'grade' })
  const seen: string[] = []
  autorun(() => seen.push(lines.list.map(({ grade = '-', min }) => `${grade}${min}`).join(' ')))
  lines.replace([{ grade: 'MGO', min: 1 }, { grade: 'HSFO', min: 2 }, { min: 3 }, { min: 3 }])
  lines.push({ grade: 'MGO', min: 4 })
  lines.unshift({ grade: 'HSFO', min: 5 })
  lines.replaceAt(2, 1, { grade: 'VLSFO', min: 6 })
  lines.remove({ grade: 'MGO' })
  lines.remove({ grade: 'gone' })
  lines.replaceAt({ grade: 'HSFO' }, 1, { grade: 'VLSFO', min: 7 })
  lines.replaceAt({ grade: 'gone' }, 1, { min: 8 })
  expect(seen).toEqual([
    '',
    'MGO1 HSFO2 -3 -3',
    'MGO4 HSFO2 -3 -3',
    'HSFO5 MGO4 -3 -3',
    'HSFO5 MGO4 VLSFO6 -3',
    'HSFO5 VLSFO6 -3',
    'VLSFO7 -3',
    'VLSFO7 -3 -8',
  ])
})
