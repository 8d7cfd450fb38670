import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { copyText } from '@/platform/clipboard'
import type { OfferedMethod } from './offeredMethods'

async function copy(text: string) {
  await copyText(text)
  Toast.success(translate('lang_Copied_successfully'))
}

/** Where a transfer goes, and the proof that it is on its way. */
export const TransferDetails = observer(function TransferDetails({
  method: { attachment, accountInfoTips, accountInfos = [] },
  proofs,
}: {
  method: OfferedMethod
  proofs: DocumentsStore
}) {
  return (
    <>
      {Boolean(accountInfoTips) && (
        <View style={styles.account}>
          {accountInfos.map(({ name, content }) => (
            <View key={name} style={styles.line}>
              <Text style={[textSmallGrey, styles.name]}>{name}</Text>
              <Text selectable style={[textSmallBlack, styles.content]}>
                {content}
              </Text>
              <TextButton
                buttonText={translate('lang_copy_text')}
                fontSize={AppDimens.font_size_small}
                color={AppColors.baseColor}
                onPress={() => void copy(content)}
              />
            </View>
          ))}
        </View>
      )}
      {Boolean(attachment.hasAttachment) && (
        <Spot at="proofs">
          <DocumentUploadSection
            documentObservable={proofs}
            headerTitleText={translate('CD_bank_slip')}
            required={attachment.requireAttachment}
            hint={translate('CD_bank_slip_limit')}
            uploadBtnText={translate('CD_bank_slip')}
          />
        </Spot>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  account: {
    gap: AppDimens.space_small,
    marginHorizontal: AppDimens.margin,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  line: { flexDirection: 'row', gap: AppDimens.space_min },
  name: { width: '28%' },
  content: { flex: 1 },
})
