import { makeAutoObservable, runInAction } from 'mobx'
import { CrewingStatus } from '@/chat'
import { Loaded } from '@/components/page/Loaded'
import { isUnanswered } from '@/core/user/sends'
import { asRead } from '@/kit/sending/asRead'
import { sendStep } from '@/kit/sending/sent'
import { CrewManningApi } from '../CrewManningApi'
import { isCardOut, postCard } from '../dealchat/postCard'
import { isLostEnquiry } from '../enquiry/lostEnquiry'
import type { ManningEnquiry } from '../records'
import { termsIn } from '../termsIn'

const { PENDING_QUOTE, QUOTATION_CONFIRMED } = CrewingStatus
const quoted = (enquiry: ManningEnquiry) => [enquiry.status, termsIn(enquiry)]

/** An enquiry as its owner follows it. */
export class OwnEnquiry {
  readonly record = new Loaded(CrewManningApi.queryManningEnquiryById, () => void this.findOut())
  /** The agency has not heard that it stands as it does. */
  isUntold = false

  constructor(private readonly id: string) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  private get thing() {
    return `crew ${this.id}`
  }

  load() {
    return this.record.load(this.id)
  }

  /** Agrees to what an agency has quoted. */
  async confirm() {
    const { id, thing, record } = this
    const sent = (read: ManningEnquiry) => quoted({ ...read, status: QUOTATION_CONFIRMED })
    const answers = asRead(record, quoted, { sent })
    if (!(await sendStep(() => CrewManningApi.comfirmManningQuotation(id), { thing, answers }))) return
    await this.tell(QUOTATION_CONFIRMED)
    await record.reload()
  }

  /** Sends the card, and nothing else. */
  async tell(status: CrewingStatus) {
    if (!(await postCard({ id: this.id, status }))) await this.findOut()
  }

  private async findOut() {
    const { data } = this.record
    const isOut = data && (await isCardOut(data))
    runInAction(() => {
      if (data === this.record.data) this.isUntold = isOut === undefined ? this.isLost : !isOut
    })
  }

  /** It has come so far by a step whose answer got lost: no card followed. */
  private get isLost() {
    const { data } = this.record
    if (data?.status === PENDING_QUOTE) return isLostEnquiry(data)
    return data?.status === QUOTATION_CONFIRMED && isUnanswered(this.thing)
  }
}
