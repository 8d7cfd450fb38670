import { observer } from 'mobx-react-lite'
import { type Ref, useImperativeHandle, useRef } from 'react'
import { useLasting } from '@/common/useLasting'
import { AppDimens } from '@/components/look/AppDimens'
import type { OverlayHandle } from '@/components/overlay/overlays'
import { openSheet } from '@/components/overlay/Sheet'
import { RequestErrorView } from '@/components/page/EmptyView'
import { DEFAULT_EMPTY_VIEW } from '@/components/select/PortSectionList'
import { fillPort, type Port } from '@/core/api/ports'
import { translate } from '@/i18n/translate'
import store from './CommonSelectPortStore'
import type { PopularPortType } from './ports'
import { SelectPortDialog } from './SelectPortDialog'

export {
  type PopularPortType,
  PopularPortTypeBunker,
  PopularPortTypeMS,
  PopularPortTypeNone,
  PopularPortTypeShipSupply,
} from './ports'
export type { Port }

interface Opening {
  /** Whose popular ports stand on top. */
  type?: PopularPortType | ''
  /** The port chosen so far. */
  port?: Partial<Port>
  /** Keeps the latest choices under this key, and offers them again. */
  historyKey?: string
  /** "SS" leaves out what ship supply does not deliver to. */
  componentType?: string
  /** Makes it a choice of several, beginning with these. */
  ports?: Port[]
}

const NOTHING = { indexArray: [], hotData: [], filteredSections: [] }

const PortList = observer(function PortList({
  isMultiple,
  onChoice,
}: {
  isMultiple: boolean
  onChoice(ports: Port[]): void
}) {
  // What was there before stays until a search takes its time.
  const isSlow = useLasting(store.isSearching, 400)
  const isWaiting = isSlow || store.hiddenEmptyView
  return (
    <SelectPortDialog
      CountryCodeStore={isSlow ? NOTHING : store}
      idKey="id"
      itemTextKey="display"
      itemTextZHKey="detail"
      countryCodeKey="countryCode"
      popularSectionTitle={translate('TL_Popular_Ports')}
      historicalPorts={store.historicalPorts}
      searchKey={store.searchKey}
      searchDelay={150}
      hideListHeaderComponent={isSlow || store.hideListHeaderComponent}
      hiddenEmptyView={isWaiting || store.hasFailed}
      emptyView={isWaiting ? DEFAULT_EMPTY_VIEW : <RequestErrorView onPress={store.retry} />}
      selecetdItemId={store.selectItem.id}
      multipleSelected={isMultiple}
      selectedItems={store.selectedItems}
      multipleSelectedCallback={store.toggleItem}
      multipleSelectedConfirmCallback={() => onChoice(store.selectedItems)}
      onValueChange={store.onValueChange}
      onItemSelected={(port) => onChoice([port])}
    />
  )
})

/** Calls back once the picker has closed, with the ports chosen in it, if any. */
function openPicker(
  { type, port, historyKey, componentType, ports }: Opening,
  onClose: (chosen?: Port[]) => void,
): OverlayHandle {
  let chosen: Port[] | undefined
  store.clearData()
  store.setSelectItem(port && fillPort(port))
  store.setSelectedItems(ports ?? [])
  store.setHidesSanctioned(componentType === 'SS')
  store.showOrCloseDialog(true, type)
  void store.initHistoricalPorts(historyKey)

  const choose = (list: Port[]) => {
    chosen = list
    if (!ports) store.saveToStorageIfNeed(list[0])
    sheet.close()
  }
  const sheet = openSheet(() => <PortList isMultiple={ports !== undefined} onChoice={choose} />, {
    title: translate('CH_cart_vesselnfo_selectport'),
    top: AppDimens.MySize(80),
    onClose: () => {
      store.showOrCloseDialog(false)
      onClose(chosen)
    },
  })
  return sheet
}

/** Answers the port that the user chooses, or nothing when the picker is closed without a choice. */
export const openPortPicker = (opening: Omit<Opening, 'ports'> = {}) =>
  new Promise<Port | undefined>((resolve) => {
    openPicker(opening, (chosen) => resolve(chosen?.[0]))
  })

export interface PortPickerHandle {
  /** What is chosen already, before the picker opens for several. */
  setMultipleSelectedItems(ports: Port[]): void
  /** Opens the picker, or closes it when it is open. */
  showOrCloseDialog(
    type?: PopularPortType | '',
    port?: Partial<Port>,
    onPick?: (port: Port) => void,
    historyKey?: string,
  ): void
}

export interface PortPickerModalProps {
  ref?: Ref<PortPickerHandle>
  selectCallBack?(port: Port): void
  /** "SS" leaves out what ship supply does not deliver to. */
  componentType?: string
  /** Makes it a choice of several. */
  multipleSelectedConfirmCallback?(ports: Port[]): void
  /** Ports chosen already cannot be taken back. */
  checkedDisabled?: boolean
}

/** The port picker for a screen that holds it by a reference. New screens call `openPortPicker`. */
export function PortPickerModal({
  ref,
  selectCallBack,
  componentType,
  multipleSelectedConfirmCallback: onConfirm,
  checkedDisabled,
}: PortPickerModalProps) {
  const selected = useRef<Port[]>([])
  const sheet = useRef<OverlayHandle>(undefined)

  useImperativeHandle(ref, () => ({
    setMultipleSelectedItems(ports) {
      selected.current = ports
    },
    showOrCloseDialog(type, port, onPick, historyKey) {
      if (sheet.current?.isOpen) return sheet.current.close()
      const ports = onConfirm && selected.current.map((one) => ({ ...fillPort(one), checkedDisabled }))
      sheet.current = openPicker({ type, port, historyKey, componentType, ports }, (chosen) => {
        if (!chosen) return
        if (onConfirm) return onConfirm(chosen.map(({ checkedDisabled: _, ...one }) => one))
        for (const one of chosen) {
          onPick?.(one)
          selectCallBack?.(one)
        }
      })
    },
  }))
  return null
}
