import { render, screen } from '@testing-library/react-native'
import { Suspense } from 'react'
import { Text } from 'react-native'
import { lazily } from './lazily'

const load = async () => ({ default: () => <Text>here</Text> })

it.each([true, false])('waits only for what was not fetched before: %s', async (isFetched) => {
  const Screen = lazily(load)
  if (isFetched) await Screen.fetch()
  const Waiting = jest.fn(() => null)
  await render(
    <Suspense fallback={<Waiting />}>
      <Screen />
    </Suspense>,
  )
  await screen.findByText('here')
  expect(Waiting.mock.calls.length > 0).toBe(!isFetched)
})

it('asks again for what did not come ahead of time', async () => {
  let isConnected = false
  const Screen = lazily(async () => {
    if (!isConnected) throw new Error('offline')
    return load()
  })
  await expect(Screen.fetch()).rejects.toThrow('offline')
  isConnected = true
  await render(
    <Suspense>
      <Screen />
    </Suspense>,
  )
  await screen.findByText('here')
})
