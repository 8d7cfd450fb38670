import { crewRankData, documentsData, documentsFor, endorsementTypes, usualFor } from './tables'

const answers = [true, false]
const seafarers = crewRankData.flatMap(({ rankId: crewRank }) =>
  answers.flatMap((isTanker) => answers.map((isIndian) => ({ crewRank, isTanker, isIndian }))),
)

test('whoever applies finds an endorsement, a place for each of its papers, and its fee', () => {
  const faults = seafarers.flatMap((seafarer) => {
    const types = usualFor(seafarer)
    const asked = new Set(types.flatMap(({ requirements }) => requirements))
    const placed = documentsFor(types.map(({ typeId }) => typeId)).map(({ sort }) => sort)
    const isWhole = types.length > 0 && placed.length === asked.size && placed[0] === 1
    return isWhole ? [] : [seafarer]
  })
  expect(faults).toEqual([])
})

test('no fee is for an endorsement that does not exist, and no endorsement and no paper is for nobody', () => {
  const offered = new Set(seafarers.flatMap(usualFor))
  const paid = crewRankData.flatMap(({ fees }) => Object.keys(fees))
  expect([...offered].map(({ typeId }) => typeId).sort()).toEqual([...new Set(paid)].sort())
  expect(offered.size).toBe(endorsementTypes.length)
  const asked = documentsFor(endorsementTypes.map(({ typeId }) => typeId))
  expect(documentsData.filter((kind) => !asked.includes(kind)).map(({ sort }) => sort)).toEqual([13])
})
