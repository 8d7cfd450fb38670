import { observer } from 'mobx-react-lite'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { openDialog } from '@/components/overlay/Dialog'
import { translate } from '@/i18n/translate'
import type { Read } from '@/kit/sending/asRead'
import { sendStep } from '@/kit/sending/sent'
import { CargoApi } from '../api/CargoApi'
import { CargoStatus, type CharterStatus } from '../records'

const CLOSABLE: readonly CharterStatus[] = [
  CargoStatus.STATUS_OPEN,
  CargoStatus.STATUS_ACCEPTED,
  CargoStatus.STATUS_ON_SUB,
]

function closeEnquiry(enquiryId: string, read: Read) {
  const close = async () => {
    const call = () => CargoApi.closeCargoAction({ enquiryId })
    const find = async () =>
      (await CargoApi.findMyCargo(enquiryId)).data?.cargoStatus === CargoStatus.STATUS_CANCELLED
    if (await sendStep(call, { thing: `closing ${enquiryId}`, answers: read, find })) await read.renew()
  }
  openDialog({
    message: translate('CH_close_enquiry_sure'),
    buttons: [
      { text: translate('lang_Cancel'), kind: 'cancel' },
      { text: translate('CH_close_enquiry'), kind: 'destructive', onPress: () => void close() },
    ],
  })
}

interface CloseEnquiryProps {
  enquiryId: string
  /** Where nobody says it, there may be nothing to close any more. */
  status?: CharterStatus
  /** The page with what owners have offered, of which some may have changed meanwhile. */
  read: Read
}

/** A charterer can give up until the deal is fixed: nobody else ends the wait for a recap that never comes. */
export const CloseEnquiry = observer(function CloseEnquiry({ enquiryId, status, read }: CloseEnquiryProps) {
  if (!status || !CLOSABLE.includes(status)) return null
  return (
    <TextButton
      buttonText={translate('CH_close_enquiry')}
      color={AppColors.textLabel}
      fontSize={AppDimens.font_size_normal}
      style={{ alignSelf: 'center', padding: AppDimens.space_min }}
      onPress={() => closeEnquiry(enquiryId, read)}
    />
  )
})
