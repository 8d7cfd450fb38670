import { makeAutoObservable } from 'mobx'
import { SelectPortStore } from '@/components/named/SelectPortStore'
import { openDialog } from '@/components/overlay/Dialog'
import { ToolsStorage } from '@/components/prices/ToolsStorage'
import type { Port } from '@/core/api/ports'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'

const MOST = 60

/** The ports of the price board. Every change is kept at once, however the user then leaves. */
export class ChosenPorts {
  isEdit = false
  /** Their ids. */
  marked: string[] = []

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get ports() {
    return SelectPortStore.selectedItems
  }

  get isFull() {
    return this.ports.length >= MOST
  }

  get isSelectAll() {
    return this.ports.every(({ portId }) => this.marked.includes(portId))
  }

  private keep(ports: Port[]) {
    SelectPortStore.setSelectedItems(ports)
    void ToolsStorage.saveBoardPorts(ports)
    if (ports.length === 0) this.setEdit(false)
  }

  /** What the picker answers is the whole new list. From then on, no ports means none. */
  choose(ports: Port[]) {
    this.keep(ports)
    void ToolsStorage.saveSettingPort('true')
  }

  remove(...ids: string[]) {
    this.keep(this.ports.filter(({ portId }) => !ids.includes(portId)))
    this.marked = this.marked.filter((id) => !ids.includes(id))
  }

  setEdit(isEdit: boolean) {
    this.isEdit = isEdit
    this.marked = []
  }

  toggle(id: string) {
    this.marked = this.marked.includes(id) ? this.marked.filter((one) => one !== id) : [...this.marked, id]
  }

  toggleAll() {
    this.marked = this.isSelectAll ? [] : this.ports.map(({ portId }) => portId)
  }

  removeMarked() {
    if (this.marked.length === 0) return Toast.info(translate('BU_please_select_at_least_one'))
    const remove = () => {
      this.remove(...this.marked)
      Toast.success(translate('BU_removed_successfully'))
    }
    openDialog({
      title: translate('BU_remove_these_ports'),
      buttons: [
        { text: translate('lang_No'), kind: 'cancel' },
        { text: translate('lang_label_yes'), onPress: remove },
      ],
    })
  }
}
