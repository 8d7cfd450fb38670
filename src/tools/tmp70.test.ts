/*
 * Searches for a selection of ports by name, in English and then in Chinese, and asks for a route
 * from Singapore to each one found. For each language it prints how many failed and up to fifteen
 * of them.
 */
import { ports } from '@services/records/ports'
import { fillPort, PortApi } from '@/core/api/ports'
import { isDone } from '@/core/request/ErrorCode'
import { setLanguage } from '@/core/language/language'
import { routeBetween } from './distance/routeBetween'
import { findPlace } from './portPlaces'

test('x', async () => {
  for (const language of ['en', 'zh']) {
  setLanguage(language as never)
  const { data } = await PortApi.getCommonSearchPorts({ name: 'Singapore', page: { size: 20, current: 1 } })
  const singapore = fillPort(data!.list![0]!)
  const bad: string[] = []
  // Takes every twelfth port, and also those that share their name with another, where a search by
  // name alone is ambiguous.
  for (const port of ports.filter((_, i) => i % 12 === 0 || ports.filter((o) => o.name === ports[i]!.name).length > 1)) {
    const found = (await PortApi.getCommonSearchPorts({ name: port.name, page: { size: 20, current: 1 } })).data?.list ?? []
    // Matched by id, since the first row may be a namesake.
    const row = found.find(({ portId }) => portId === port.portId)
    if (!row) { bad.push(`not found ${port.name}`); continue }
    const filled = fillPort(row)
    const answer = await routeBetween([singapore, filled])
    if (!isDone(answer)) bad.push(`${port.name} ${port.countryCode}: ${answer.errorMessage} ${JSON.stringify(filled)}`)
  }
  console.log(language, ports.length, bad.length, bad.slice(0, 15).join('\n'))
  }
}, 300000)
