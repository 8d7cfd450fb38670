import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { openDialog } from '@/components/overlay/Dialog'
import type { Loaded } from '@/components/page/Loaded'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { sendStep } from '@/kit/sending/sent'
import type { OwnRecord } from './records'

interface OwnActionsProps<Written extends OwnRecord> {
  page: Loaded<[id: string], Written>
  record: Written
  withdraw(id: string): Promise<Result<unknown>>
  onUpdate(): void
  /** Of a vessel that buyers find: what they read. */
  onPreview?: () => void
  navigation: ScreenNavigation
}

const NEW = 0
const COMPLETED = 3
const WITHDRAWN = 4

/** What the user may do with what he has written. */
export const OwnActions = observer(function OwnActions<Written extends OwnRecord>({
  page,
  // Where nothing is said of it, all is offered, and the server refuses what comes too late.
  record: { id, orderStatus = NEW, wip },
  withdraw,
  onUpdate,
  onPreview,
  navigation,
}: OwnActionsProps<Written>) {
  const take = async () => {
    const answers = asRead(page, (read) => [read.orderStatus, read.wip], {
      sent: (read) => [WITHDRAWN, read.wip],
    })
    const isDone = await sendStep(() => withdraw(id), { answers })
    if (isDone && navigation.isFocused()) navigation.goBack()
  }
  const ask = () =>
    void openDialog({
      title: translate('lang_Withdraw'),
      message: translate('SP_withdraw_sure'),
      buttons: [
        { text: translate('lang_Cancelled'), kind: 'cancel' },
        { text: translate('lang_Confirm'), onPress: () => void take() },
      ],
    })
  return (
    <ActionBar
      actions={[
        onPreview && { title: translate('SP_Preview'), onPress: onPreview },
        orderStatus < COMPLETED && !wip && { title: translate('lang_Withdraw'), onPress: ask },
        orderStatus === NEW && { title: translate('lang_Update'), onPress: onUpdate },
      ]}
    />
  )
}) as <Written extends OwnRecord>(props: OwnActionsProps<Written>) => ReturnType<typeof ActionBar>
