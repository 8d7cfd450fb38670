import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ConfirmDialog } from '../ConfirmDialog'
import { titleOf } from '../list/conversationTexts'
import { Portraits } from '../list/Portrait'
import type { Conversation } from '../records'

export interface ForwardConfirmDialogProps {
  /** Where the messages go. */
  chatListItem?: Partial<Conversation>
  show: boolean
  message: string
  leftBtnText: string
  rightBtnText: string
  cancelDialog: () => void
  okDialog: () => void
}

export const ForwardConfirmDialog = observer(function ForwardConfirmDialog({
  chatListItem = {},
  show,
  message,
  leftBtnText,
  rightBtnText,
  cancelDialog,
  okDialog,
}: ForwardConfirmDialogProps) {
  return (
    <ConfirmDialog
      visible={show}
      title={message}
      noText={leftBtnText}
      yesText={rightBtnText}
      onNo={cancelDialog}
      onYes={okDialog}
    >
      <View style={styles.chat}>
        <Portraits people={chatListItem.messageUserInfos} />
        <Text style={styles.name} numberOfLines={2}>
          {titleOf(chatListItem)}
        </Text>
      </View>
    </ConfirmDialog>
  )
})

const styles = StyleSheet.create({
  chat: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    marginTop: AppDimens.space,
  },
  name: { flex: 1, fontSize: AppDimens.font_size_middle, color: AppColors.textBlack },
})
