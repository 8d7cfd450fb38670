import { AppState } from 'react-native'
import { clock } from '@/common/clock'

const A_MOMENT = 500

let typedAt = 0
export const noteTyping = () => {
  typedAt = clock()
}

/**
 * For a reaction that writes down a form: it takes too long between two letters. Behind another application, no timer may run any
 * more.
 */
export function inPause(run: () => void) {
  let timer: ReturnType<typeof setTimeout>
  const end = () => {
    clearTimeout(timer)
    phone.remove()
    run()
  }
  const wait = (time: number) => {
    timer = setTimeout(() => {
      const rest = typedAt + A_MOMENT - clock()
      if (rest > 0) wait(rest)
      else end()
    }, time)
  }
  const phone = AppState.addEventListener('change', (state) => state !== 'active' && end())
  wait(A_MOMENT)
}
