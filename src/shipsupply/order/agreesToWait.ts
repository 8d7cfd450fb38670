import { ask } from '@/components/overlay/Dialog'
import { translate } from '@/i18n/translate'

/** Paying on delivery has to be approved first. */
export const agreesToWait = () => ask({ message: translate('SS_cod_tips'), yes: translate('lang_Continue') })
