import { type DialogOptions, openDialog } from '../overlay/Dialog'

/** A question with one or two buttons, which a tap anywhere closes unanswered. New code uses `openDialog`. */
export const CustomAlert = {
  alert(title?: string, message?: string | null, buttons?: DialogOptions['buttons']) {
    openDialog({ title, message, buttons, closes: 'anywhere' })
  },
}
