import { clock } from '@/common/clock'
import { forgetAtSignOut } from '@/core/user/userData'

const HOLDS_MS = 60_000

let passedAt: number | undefined
forgetAtSignOut(() => {
  passedAt = undefined
})

/** Whether the signed-in user has just typed the right password. */
export const passwordCheck = {
  passed() {
    passedAt = clock()
  },
  isFresh: () => passedAt !== undefined && clock() - passedAt < HOLDS_MS,
}
