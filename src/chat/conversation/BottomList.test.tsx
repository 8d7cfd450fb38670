import '../../../tests/measuredLists'
import { act, render, screen } from '@testing-library/react-native'
import { createRef, Suspense, use } from 'react'
import { Text } from 'react-native'
import { BottomList, type BottomListHandle } from './BottomList'

const never = new Promise(() => {})
const Late = () => use(never) as null

test('a list that goes away on the way to its end leaves nothing behind that fails', async () => {
  const list = createRef<BottomListHandle>()
  const draw = (isGone: boolean) => (
    <Suspense>
      <BottomList
        ref={list}
        rows={['one', 'two']}
        keyOf={(row) => row}
        render={(row) => <Text>{row}</Text>}
      />
      {isGone && <Late />}
    </Suspense>
  )
  const wait = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)))
  await render(draw(false))
  await wait()
  jest.spyOn(globalThis, 'requestAnimationFrame').mockImplementationOnce((scroll) => {
    scroll(0)
    return 0
  })
  list.current?.scrollToEnd()
  await screen.rerender(draw(true))
  await wait()
})
