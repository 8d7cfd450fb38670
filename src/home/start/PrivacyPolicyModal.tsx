import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { CORPORATE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'

const POLICY = 'ME_mybusiness_account_AboutConfig_PrivacyPolicy_title'

const openPolicy = () =>
  NavigationService.navigate('webDetails', {
    title: translate(POLICY),
    url: `${CORPORATE_URL}index.php/privacy-policy${isChinese() ? '-chinese' : ''}/`,
  })

/** Asks a new user for consent. The policy opens above it, and it is still there afterwards. */
export const PrivacyPolicyModal = observer(function PrivacyPolicyModal(props: {
  visible: boolean
  onAgree: () => void
}) {
  return (
    <Overlay visible={props.visible} back="ignore">
      <DialogBox
        title={translate(POLICY)}
        message={translate('HM_privacy_text')}
        close={() => {}}
        content={
          <>
            <TextButton
              buttonText={translate(POLICY)}
              color={AppColors.baseColor}
              style={styles.link}
              onPress={openPolicy}
            />
            <Button title={translate('HM_privacy_agree')} onPress={props.onAgree} />
          </>
        }
      />
    </Overlay>
  )
})

const styles = StyleSheet.create({ link: { alignSelf: 'flex-start', marginVertical: MySize(8) } })
