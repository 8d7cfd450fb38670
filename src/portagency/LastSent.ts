import { type Said, saysTheSame } from '@/common/said'
import type { Result } from '@/core/request/ErrorCode'
import { readingOnly } from '@/core/request/sendKey'
import { forgetSend, isUnanswered, thingInFront } from '@/core/user/sends'

interface Page<Data> {
  data?: Data
  peek(): Promise<Result<Data> | undefined>
  reload(): Promise<unknown>
}

/**
 * What a form has sent last. Where its answer was lost, the record of the form tells whether it has come: it says all of that,
 * and is another one than was read.
 */
export class LastSent<Data> {
  private said: Said

  constructor(
    private page: Page<Data>,
    /** What the form sends, as its record has it. */
    private saidBy: (data: Data) => Said,
    /** All by which the record shows that something has come. */
    private stateOf: (data: Data) => Said,
  ) {}

  hasCome = async () => {
    const { page, said, saidBy, stateOf } = this
    const now = (await readingOnly(page.peek))?.data
    if (!now || !saysTheSame(saidBy(now), said)) return false
    return !page.data || !saysTheSame(stateOf(now), stateOf(page.data))
  }

  /** Before a form goes out. What was put right in one that has come changes that, and is no second one. */
  async follow(next: Said) {
    const thing = thingInFront()
    if (isUnanswered(thing) && !saysTheSame(next, this.said) && (await this.hasCome())) {
      await this.page.reload()
      await forgetSend(thing)
    }
    this.said = next
  }
}
