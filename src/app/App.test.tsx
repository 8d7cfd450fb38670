import { render, screen } from '@testing-library/react-native'
import { App } from '@/app/App'

test('opens', async () => {
  await render(<App />)
  expect(screen.getByText('Harborly')).toBeTruthy()
})
