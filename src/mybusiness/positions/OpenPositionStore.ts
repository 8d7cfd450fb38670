import { makeAutoObservable } from 'mobx'
import { dateToSend, dayMeant } from '@/common/dates'
import { once } from '@/common/once'
import { valuesOf } from '@/common/said'
import { Loaded } from '@/components/page/Loaded'
import type { Port } from '@/core/api/ports'
import { Toast } from '@/core/feedback/Toast'
import { serverTime } from '@/core/session/serverTime'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { readOwn } from '../ownCompany'
import { type OpenPosition, PositionApi, type WrittenPosition } from './PositionApi'

/** Servers say either the value or the label. */
export const PortStatus = [
  { label: 'Open', value: '1', text: 'lang_Open' },
  { label: 'Close', value: '0', text: 'lang_Closed' },
]

export const statusOf = ({ status }: OpenPosition) =>
  PortStatus.find(({ label, value }) => status === label || String(status) === value)

export const isHidden = ({ isSearchable }: OpenPosition) => String(isSearchable) === '0'

/** As the server has it, and as it goes back. */
const writtenOf = (position: OpenPosition): WrittenPosition => ({
  id: position.id,
  nameOfShip: position.nameOfShip ?? '',
  status: statusOf(position)?.value ?? '0',
  openDate: dateToSend(position.openDate ? dayMeant(position.openDate) : serverTime()),
  openPort: position.openPort ?? '',
  openPortId: position.openPortId,
  isSearchable: isHidden(position) ? '0' : '1',
})

const WRITTEN = ['nameOfShip', 'status', 'openDate', 'openPort', 'openPortId', 'isSearchable'] as const

/** One open position of the user's company, and what is changed in it. */
export class OpenPositionStore implements Lasting {
  readonly record = new Loaded(() =>
    readOwn<OpenPosition>(async (companyId) => {
      const { data, ...answer } = await PositionApi.getOpenPositionList(companyId)
      return { ...answer, data: data?.find(({ id }) => id === this.id) }
    }),
  )
  readonly read = asRead(this.record, (position) => valuesOf(writtenOf(position), WRITTEN), {
    sent: () => valuesOf(this.position, WRITTEN),
  })
  private changes: Partial<WrittenPosition> = {}

  constructor(private readonly id: string) {
    makeAutoObservable<this, 'id'>(this, { id: false }, { autoBind: true })
  }

  get position(): WrittenPosition {
    return { ...writtenOf(this.record.data ?? { id: this.id }), ...this.changes }
  }

  get written() {
    return { changes: this.changes }
  }

  takeBack({ changes }: OpenPositionStore['written']) {
    this.changes = changes
  }

  setStatus(status: string) {
    this.changes.status = status
  }

  setDate(date: Date) {
    this.changes.openDate = dateToSend(date)
  }

  setPort({ name, portId }: Port) {
    Object.assign(this.changes, { openPort: name, openPortId: portId })
  }

  setHidden(isHiddenNow: boolean) {
    this.changes.isSearchable = isHiddenNow ? '0' : '1'
  }

  /** Answers whether it is saved. */
  save = once(async () => {
    if (!this.position.nameOfShip) {
      Toast.info(translate('ME_mybusiness_OpenPosition_Alert_message'))
      return false
    }
    const save = () => PositionApi.updateOpenPosition(this.position)
    return Boolean(await sendWritten(save, { thing: `position ${this.id}`, answers: this.read }))
  })
}
