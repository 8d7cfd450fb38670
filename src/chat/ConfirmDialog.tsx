import type { ReactElement } from 'react'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'

export interface ConfirmDialogProps {
  visible: boolean
  title?: string
  /** What it is about, under the title. */
  children: ReactElement
  noText: string
  yesText: string
  /** Also the answer of the back key. */
  onNo: () => void
  onYes: () => void
}

/** Asks before something goes out to others. The screen that shows it opens and closes it. */
export function ConfirmDialog({
  visible,
  title,
  children,
  noText,
  yesText,
  onNo,
  onYes,
}: ConfirmDialogProps) {
  return (
    <Overlay visible={visible} onClose={onNo}>
      <DialogBox
        title={title}
        content={children}
        buttons={[
          { text: noText, kind: 'cancel', onPress: onNo },
          { text: yesText, onPress: onYes },
        ]}
        close={() => {}}
      />
    </Overlay>
  )
}
