import type { StyleProp, TextStyle } from 'react-native'
import { translate } from '@/i18n/translate'
import { DialogBox, type DialogOptions } from '../overlay/Dialog'
import { type OverlayHandle, overlays } from '../overlay/overlays'

interface Look {
  hiddenTitle?: boolean
  messageStyle?: StyleProp<TextStyle>
}

/** Dialogs of which one shows at a time. A call while it does changes what it names, and keeps the rest. */
function singleDialog() {
  let open: OverlayHandle | undefined
  let shown: Pick<DialogOptions, 'title' | 'message'> = {}
  return ({ title, message, buttons, hiddenTitle, messageStyle }: DialogOptions & Look) => {
    const next = { title: title || shown.title, message: message || shown.message }
    open?.close()
    shown = next
    open = overlays.open(
      (close) => (
        <DialogBox
          title={hiddenTitle ? undefined : next.title || translate('lang_tips')}
          message={next.message}
          contentStyle={messageStyle}
          buttons={buttons}
          closes="anywhere"
          close={close}
        />
      ),
      { onClose: () => (shown = {}) },
    )
  }
}

const openTips = singleDialog()
const openChoices = singleDialog()
let lastChoices: readonly string[] = []

interface TipsTexts extends Look {
  /** Its presence adds a button before the main one. */
  cancelBtnText?: string
  confirmBtnText?: string
}

/** A notice. The callback gets the position of the button that was pressed. */
export const TipsDialog = {
  showDialog(
    message?: string,
    title?: string,
    callback?: (index: number) => void,
    { cancelBtnText, confirmBtnText = translate('lang_OK'), ...look }: TipsTexts = {},
  ) {
    const texts = cancelBtnText ? [cancelBtnText, confirmBtnText] : [confirmBtnText]
    const buttons = texts.map((text, index) => ({
      text,
      kind: index === texts.length - 1 ? ('default' as const) : ('cancel' as const),
      onPress: () => callback?.(index),
    }))
    openTips({ title, message, buttons, ...look })
  },
}

interface Choice extends Look {
  message?: string
  title?: string
  /** The keys of the buttons' texts; without them, those of the last time. */
  data?: readonly string[]
  callBack?: (index: number) => void
}

/** The same with a button for each of several choices. */
export const ChoiceDialog = {
  showDialog({ message, title, data = lastChoices, callBack, ...look }: Choice) {
    lastChoices = data
    const buttons = data.map((key, index) => ({ text: translate(key), onPress: () => callBack?.(index) }))
    openChoices({ title, message, buttons, ...look })
  },
}
