import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import type { Result } from '@/core/request/ErrorCode'
import { quietly } from '@/core/request/quietly'
import { scriptErrors } from '@/platform/scriptErrors'
import { Loaded } from './Loaded'
import { LoadState } from './LoadState'
import { Room } from './Room'

type Answer = Result<{ name: string }>

function makeOrder() {
  const answers: ((answer: Answer) => void)[] = []
  const taken: string[] = []
  const order = new Loaded(
    (_id: string) => new Promise<Answer>((done) => answers.push(done)),
    ({ name }) => taken.push(name),
  )
  const answer = (call: number, name?: string) =>
    act(async () =>
      answers[call]?.(name ? { errorCode: 0, data: { name } } : { errorCode: 5, errorMessage: 'Withdrawn' }),
    )
  return { order, taken, answer }
}

test('a record that failed says why, and comes by trying again', async () => {
  const { order, taken, answer } = makeOrder()
  void order.load('1')
  await render(<LoadState store={order}>{({ name }) => <Text>{name}</Text>}</LoadState>)
  await answer(0)
  expect(screen.getByText('Withdrawn')).toBeTruthy()
  await fireEvent.press(screen.getByRole('button', { name: 'Refresh' }))
  await answer(1, 'Aurora')
  expect(screen.getByText('Aurora')).toBeTruthy()
  expect(taken).toEqual(['Aurora'])
})

test.each([
  ['comes', 'Aurora', 'Aurora'],
  ['fails', undefined, 'none'],
])('what is awaited has its room from the first frame on, until it %s', async (_, name, shown) => {
  const { order, answer } = makeOrder()
  await render(
    <Room store={order} height={40}>
      <Text>{name ?? 'none'}</Text>
    </Room>,
  )
  const isEmpty = () => screen.queryByText(shown) === null
  expect(isEmpty()).toBe(true)
  await act(async () => void order.load('1'))
  expect(isEmpty()).toBe(true)
  await answer(0, name)
  expect(isEmpty()).toBe(false)
})

test('the record of another id goes at once, and its late answers are dropped', async () => {
  const { order, taken, answer } = makeOrder()
  void order.load('1')
  await answer(0, 'first')
  void order.reload()
  void order.load('2')
  expect([order.data, order.isLoading]).toEqual([undefined, true])
  await answer(2, 'second')
  await answer(1, 'first, late')
  expect(order.data?.name).toBe('second')
  void order.load('2')
  order.clear()
  await answer(3, 'after the end')
  expect([order.isEmpty, taken]).toEqual([true, ['first', 'second']])
})

test('a failed reload keeps the record', async () => {
  const { order, answer } = makeOrder()
  void order.load('1')
  await answer(0, 'Aurora')
  const reload = order.reload()
  await answer(1)
  expect(await reload).toBeUndefined()
  expect([order.data?.name, order.isError]).toEqual(['Aurora', false])
})

test('a question that its caller has changed is another one', async () => {
  const order = new Loaded(async ({ id }: { id: string }) => ({
    errorCode: id === '1' ? 0 : 5,
    data: { id },
  }))
  const question = { id: '1' }
  await order.load(question)
  question.id = '2'
  await order.load(question)
  expect([order.data, order.isError]).toEqual([undefined, true])
})

test.each(['read', 'taken'])(
  'a reply that cannot be %s is a failure, which can be tried again',
  async (step) => {
    const reported = jest.fn()
    scriptErrors.setHandler(reported)
    const names: (string | undefined)[] = [undefined, 'Aurora']
    const length = (name?: string) => (name as string).length
    const order = new Loaded<[], { name?: string }>(
      async () => {
        const name = names.shift()
        if (step === 'read') length(name)
        return { errorCode: 0, data: { name } }
      },
      ({ name }) => void length(name),
    )
    expect([await order.load(), order.isError]).toEqual([undefined, true])
    expect(reported).toHaveBeenCalledTimes(1)
    expect(await order.reload()).toEqual({ name: 'Aurora' })
  },
)

test('what renews itself leaves the answer to whoever has pressed for it, and comes after it', async () => {
  const { order, taken, answer } = makeOrder()
  void order.load('1')
  await answer(0, 'first')
  const pressed = order.reload()
  for (const _ of ['a notice', 'another']) void quietly(() => order.load('1'))
  await answer(1, 'pressed')
  expect((await pressed)?.name).toBe('pressed')
  await answer(2, 'renewed')
  expect(taken).toEqual(['first', 'pressed', 'renewed'])
})

test('a page that has failed says so, however often notices come', async () => {
  const { order, answer } = makeOrder()
  void order.load('1')
  const renewed = quietly(() => order.load('1'))
  await answer(0)
  expect(order.isError).toBe(true)
  await answer(1)
  void quietly(() => order.reload())
  expect([await renewed, order.isError]).toEqual([undefined, true])
  await answer(2, 'Aurora')
  expect(order.data?.name).toBe('Aurora')
})
