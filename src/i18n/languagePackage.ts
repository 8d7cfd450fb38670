import { reaction } from 'mobx'
import { isPlainRecord } from '@/common/emptiness'
import { BasicDataApi } from '@/core/api/BasicDataApi'
import { getLanguage } from '@/core/language/language'
import { loadValue, saveValue } from '@/core/storage/stored'
import { replaceTexts } from './translate'

/** The newest package whose texts the built-in tables hold already: raise it when another one goes in. */
const BUILT_IN_VERSION = 1

interface LanguagePackage {
  version: number
  texts: Record<string, string>
}

function isUsable(value: unknown, newerThan = BUILT_IN_VERSION): value is LanguagePackage {
  if (!isPlainRecord(value) || !isPlainRecord(value.texts)) return false
  return (
    Number(value.version) > newerThan && Object.values(value.texts).every((text) => typeof text === 'string')
  )
}

async function bringUpToDate(language: string) {
  const key = `LanguagePackage@${language}`
  const stored = await loadValue(key)
  const version = isUsable(stored) ? stored.version : BUILT_IN_VERSION
  if (isUsable(stored)) await replaceTexts(language, stored.texts)

  const { data } = await BasicDataApi.fetchLanguage({ language, version })
  if (!isUsable(data, version)) return
  await replaceTexts(language, data.texts)
  await saveValue(key, data)
}

let isFollowing = false

/** Between two releases the operator mends texts with a package for each language. */
export async function loadLanguageFromStorageAndServer() {
  if (!isFollowing) reaction(getLanguage, bringUpToDate)
  isFollowing = true
  await bringUpToDate(getLanguage())
}
