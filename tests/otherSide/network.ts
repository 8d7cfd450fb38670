import { services } from '@services/app'
import { CUT } from '@services/trouble'
import { act } from '@testing-library/react-native'

/** What passes between the phone and its server. */
export const network = {
  calls: 0,
  underWay: 0,
  /** Nothing arrives until then. */
  opens: undefined as Promise<void> | undefined,
  /** Happens before the call with this number arrives. */
  before: undefined as { call: number; happen(): void } | undefined,
  /** Whether this answer gets lost. */
  loses: undefined as (() => boolean) | undefined,
}

const { request: answer } = services
services.request = async (...call: Parameters<typeof answer>) => {
  const number = ++network.calls
  network.underWay++
  try {
    await network.opens
    if (network.before?.call === number) network.before.happen()
    const reply = await answer(...call)
    return network.loses?.() ? new Response(null, { status: 500, headers: { [CUT]: 'yes' } }) : reply
  } finally {
    network.underWay--
  }
}

/** Until no call is under way, and the screen has drawn what came. */
export async function quiet() {
  let known = -1
  while (known !== network.calls || network.underWay) {
    known = network.calls
    await act(() => new Promise((resolve) => setTimeout(resolve, 4)))
  }
}
