/*
 * Checks how language packages are taken over, with the server's answer mocked, and how words and
 * messages find their texts. The tests share the loaded texts and the current language, so what
 * one loads stays for the next, and those that choose Chinese set English again at the end.
 */
import { BasicDataApi } from '@/core/api/BasicDataApi'
import { setLanguage } from '@/core/language/language'
import { saveValue } from '@/core/storage/stored'
import { loadLanguageFromStorageAndServer } from './languagePackage'
import {
  hasTranslationValue,
  loadDictionary,
  transLanguageFromKeywork,
  translate,
  translateServerKeyWithDot,
} from './translate'

const answer = (data: unknown) =>
  jest.spyOn(BasicDataApi, 'fetchLanguage').mockResolvedValue({ errorCode: 0, data })

test('only a newer package of plain texts takes the place of the built-in ones', async () => {
  const builtIn = translate('lang_OK')
  const texts = { lang_OK: 'Aye' }
  // None of these is usable: no package, a version not above the built-in 1, and a text that is a
  // record.
  for (const unfit of [undefined, { version: 1, texts }, { version: 5, texts: { lang_OK: { en: 'Aye' } } }]) {
    answer(unfit)
    await loadLanguageFromStorageAndServer()
    expect(translate('lang_OK')).toBe(builtIn)
  }
  answer({ version: 2, texts })
  await loadLanguageFromStorageAndServer()
  expect(translate('lang_OK')).toBe('Aye')
  expect(translate('lang_Cancelled')).not.toContain('[missing')
})

test('a package kept on the phone serves its language without the server', async () => {
  await saveValue('LanguagePackage@zh', { version: 3, texts: { lang_OK: '行' } })
  answer(undefined)
  setLanguage('zh')
  await loadLanguageFromStorageAndServer()
  expect(translate('lang_OK')).toBe('行')
  setLanguage('en')
})

test.each([
  ['Year Build', 'lang_Year_Build'],
  ['Delivered', 'lang_Delivered'],
  ['Cancelled', 'lang_status_cancelled'],
  ['Open', 'lang_status_open'],
  ['IMO no', 'lang_IMOno'],
])('the words "%s" have the text of %s', async (words, key) => {
  // Awaited before the switch: once the texts are there, loadDictionary sets them without a pause,
  // and the next line can compare at once.
  await loadDictionary('zh')
  setLanguage('zh')
  expect(transLanguageFromKeywork(words)).toBe(translate(key))
  setLanguage('en')
})

test('wordings without a key come back as they are', () => {
  expect(transLanguageFromKeywork('Beam at keel')).toBe('Beam at keel')
  expect(translateServerKeyWithDot('Bank account 1.2 is closed.')).toBe('Bank account 1.2 is closed.')
  expect(translateServerKeyWithDot(null)).toBe('')
  // Every object inherits toString, but a function is no text, so the key counts as missing.
  expect(hasTranslationValue(translate('toString'))).toBe(false)
})
