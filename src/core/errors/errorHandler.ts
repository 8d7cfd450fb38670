import { showErrorDelay } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'
import { type ScriptErrorHandler, scriptErrors } from '@/platform/scriptErrors'

const INVALID_BUSINESS_TYPE = 'ME_Invalid_business_type'

/** Refusals of the business services that have a message of their own. */
const messages: Record<string, string> = {
  30001: INVALID_BUSINESS_TYPE,
  30004: 'ME_The_feedback_evaluation_is_invalid',
  30005: 'IM_we_have_detected',
  30006: 'IM_we_have_detected_image',
}

export const errorCodeData = Object.keys(messages)

export const getErrorMessage = (code: string) =>
  showErrorDelay(translate(messages[code] ?? INVALID_BUSINESS_TYPE), translate('snp_label_note'))

export const getJSExceptionHandler = scriptErrors.getHandler

/** Errors that come with a console warning go to the same handler. */
export function setJSExceptionHandler(handler: ScriptErrorHandler = () => {}, flag = false) {
  if (typeof handler !== 'function' || typeof flag !== 'boolean') return
  scriptErrors.setHandler(handler)
  console.warn = (_message?: unknown, error?: unknown) => {
    if (error instanceof Error) scriptErrors.getHandler()(error, false)
  }
}
