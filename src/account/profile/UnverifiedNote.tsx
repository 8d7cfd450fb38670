import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { SingleAlert } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'
import { CountDownButton } from '../phone/CountDownButton'
import { thisSession } from '../session/session'
import { UserStore } from '../UserStore'

const NEXT_EMAIL_AFTER = 300

async function sendEmail() {
  const { userEmail } = UserStore.userInformation
  const lasts = thisSession()
  if (!(await UserStore.verifyEmail(userEmail)) || !lasts()) return
  SingleAlert.show({
    title: translate('security_verify_email_verification'),
    msg: `${translate('company_profile_we_have_resent')}${userEmail}\n${translate('company_profile_please_check_email')}`,
  })
}

/** Reminds of the e-mail that confirms the address, and sends it again. */
export const UnverifiedNote = observer(function UnverifiedNote() {
  return (
    <View style={styles.note}>
      <View style={styles.line}>
        <Picture source={images.icon.infoTimeline} size={AppDimens.space} />
        <Text style={styles.text}>{translate('ME_mybusiness_Profile_email_verification_notification')}</Text>
      </View>
      <CountDownButton
        enable
        timerCount={NEXT_EMAIL_AFTER}
        timerTitle={translate('ME_mybusiness_Profile_Resend_btn')}
        onClick={(start) => {
          start(true)
          void sendEmail()
        }}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  note: {
    margin: AppDimens.space_small,
    marginTop: 0,
    paddingTop: AppDimens.space_small,
    paddingHorizontal: AppDimens.space_small,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.noteBackground,
  },
  line: { flexDirection: 'row', gap: AppDimens.space_min },
  text: { ...textSmallGrey, flex: 1, lineHeight: AppDimens.MySize(18), color: AppColors.textColor },
})
