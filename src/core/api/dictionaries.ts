import * as paths from '@/core/settings/ApiEndpoints'
import { base } from './calls'

export interface DictionaryEntry {
  dicKey: string
  /** In the language asked for. */
  display: string
}

interface DictionaryQuery {
  dicType: string
  language: string
  magicShow?: number
}

export const getDictData = (query: DictionaryQuery) =>
  base.get<DictionaryEntry[]>(paths.getDictData, { parameters: { ...query }, loading: false })
