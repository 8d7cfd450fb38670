import { reaction } from 'mobx'
import { PortApi, type PortSearch } from '@/core/api/ports'
import { getLanguage } from '@/core/language/language'

const lists = new Map<string, ReturnType<typeof PortApi.getCommonSearchPorts>>()

/** The ports of a business, or its popular ones: asked for once in a language, whoever needs them, and again if that failed. */
export async function loadPortList(search: PortSearch) {
  const key = JSON.stringify(search)
  const call = lists.get(key) ?? PortApi.getCommonSearchPorts(search)
  lists.set(key, call)
  const { data } = await call
  if (!data?.list && lists.get(key) === call) lists.delete(key)
  return data?.list && { list: data.list, hot: data.hot ?? [] }
}

// Names are those of a language.
reaction(getLanguage, () => lists.clear())
