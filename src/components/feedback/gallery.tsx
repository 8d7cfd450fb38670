import { type ReactElement, useEffect, useState } from 'react'
import { alerts } from '@/core/feedback/alerts'
import { LogoToast, type TimedOverlay } from '@/core/feedback/LogoToast'
import { SuccessToast } from '@/core/feedback/SuccessToast'
import { Toast } from '@/core/feedback/Toast'

const LONG = 'The quotation could not be sent, because the supplier has withdrawn the offer in the meantime.'

/** Calls for feedback, which stays until the sample closes. */
function Called({ show }: { show(): () => void }) {
  const [first] = useState(() => show)
  useEffect(() => first(), [first])
  return null
}

/** The next sample may have its own toast by the time this one has faded out. An empty one takes the text away. */
function toast(show: () => void) {
  show()
  const shown = Toast.current
  return () => {
    if (Toast.current === shown) Toast.show('')
  }
}

function overlay(toast: TimedOverlay) {
  toast.showLoading(0)
  return toast.hidden
}

function alert() {
  alerts.show({
    title: 'Withdraw the offer?',
    message: LONG,
    buttons: [
      { text: 'Cancel', kind: 'cancel' },
      { text: 'Withdraw', kind: 'destructive' },
    ],
  })
  const [shown] = alerts.open.slice(-1)
  return () => shown && alerts.close(shown)
}

export const samples: Record<string, () => ReactElement> = {
  Toast: () => <Called show={() => toast(() => Toast.show(LONG, 0))} />,
  'Toast, loading': () => <Called show={() => toast(() => Toast.loading('Sending', 0))} />,
  LogoToast: () => <Called show={() => overlay(LogoToast)} />,
  SuccessToast: () => <Called show={() => overlay(SuccessToast)} />,
  Alert: () => <Called show={alert} />,
}
