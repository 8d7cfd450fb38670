import { act, fireEvent, screen } from '@testing-library/react-native'
import { getLanguage, setLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import LanguageScreen from './LanguageScreen'

test('a language counts once it is confirmed', async () => {
  await renderScreens({ Home: undefined, LanguageScreen })
  for (const [way, language] of [
    ['Back', 'en'],
    ['Done', 'vi'],
  ] as const) {
    await act(async () => NavigationService.navigate('LanguageScreen'))
    await fireEvent.press(await screen.findByRole('radio', { name: 'Việt nam' }))
    await fireEvent.press(screen.getByRole('button', { name: way }))
    expect([getLanguage(), NavigationService.getCurrentRouteName()]).toEqual([language, 'Home'])
  }
  setLanguage('en')
})
