import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'
import { ResultPage } from '../ResultPage'

export interface EmailSentParams {
  /** Where the link went. */
  email: string
  /** In place of the usual message. */
  hint?: string
  title?: string
}

/** The link that opens the credit account is on its way. */
export default observer(function SendingEmailSuccessScreen({
  navigation,
  route,
}: ScreenProps<EmailSentParams | undefined>) {
  const { email, hint, title = translate('lang_sent_successfully') } = route.params ?? {}
  useEffect(() => onBackKey(navigation.isFocused), [navigation])
  return (
    <ResultPage
      header={title}
      icon={images.icon.icon_sent}
      button={translate('MS_back_to_home')}
      onPress={navigation.popToTop}
    >
      <Text style={styles.text}>
        {hint ?? (
          <>
            {translate('CD_the_verification_link_has_been_sent_to')}
            <Text style={styles.email}>{email}</Text>
            {translate('CD_please_check_your_email_to_activate')}
          </>
        )}
      </Text>
    </ResultPage>
  )
})

const styles = StyleSheet.create({
  text: {
    ...textNormalBlack,
    paddingHorizontal: AppDimens.space_huge,
    lineHeight: AppDimens.MySize(22),
    textAlign: 'center',
  },
  email: { color: AppColors.baseColor },
})
