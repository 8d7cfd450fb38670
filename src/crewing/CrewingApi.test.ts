import { services } from '@services/app'
import { done, refused, status } from '@services/reply'
import { CrewingApi } from './CrewingApi'

services.get('/hrb/crewing/cvs', (c) => done(c, c.req.query()))
services.get('/hrb/crewing/cvs/recommended', (c) =>
  c.req.query('rank') ? refused(c, 'no such rank', 1001) : done(c, []),
)
services.get('/hrb/crewing/jobs/ranks', (c) => status(c, 403))

test('a CV query keeps 0, drops what is empty and encodes the rest', async () => {
  const query = { offset: 0, limit: 3, rank: '', saved: false, name: 'A&limit=9' }
  expect((await CrewingApi.getCrewCV(query)).data).toMatchObject({
    offset: '0',
    limit: '3',
    name: 'A&limit=9',
  })
  expect((await CrewingApi.getCrewCV(query)).data).not.toHaveProperty('rank')
})

test('what refuses guests answers the refusal', async () => {
  expect((await CrewingApi.getRecommendedCvs(0, 3, '')).data).toEqual([])
  expect(await CrewingApi.getRecommendedCvs(0, 3, 'Cook')).toMatchObject({ errorCode: 1001 })
  expect(await CrewingApi.getRanksOfPostJobs()).toMatchObject({ errorCode: 403 })
})
