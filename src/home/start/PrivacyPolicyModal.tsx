import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'
import { CHINESE } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { CORPORATE_URL } from '@/core/settings/ApiEndpoints'
import { translate, translatorOf } from '@/i18n/translate'
import { preferredLanguage } from '@/platform/locale'

const POLICY = 'ME_mybusiness_account_AboutConfig_PrivacyPolicy_title'

const openPolicy = (title: string) =>
  NavigationService.navigate('webDetails', {
    title,
    url: `${CORPORATE_URL}index.php/privacy-policy${preferredLanguage() === CHINESE ? '-chinese' : ''}/`,
  })

/**
 * Asks a new user for consent, in the language of the phone: the user has chosen none yet. The policy opens above it,
 * and it is still there afterwards.
 */
export const PrivacyPolicyModal = observer(function PrivacyPolicyModal(props: {
  visible: boolean
  onAgree: () => void
}) {
  const { visible } = props
  const [say, setSay] = useState(() => translate)
  useEffect(() => {
    if (visible) void translatorOf(preferredLanguage()).then((translator) => setSay(() => translator))
  }, [visible])
  return (
    <Overlay visible={visible} back="ignore">
      <DialogBox
        title={say(POLICY)}
        message={say('HM_privacy_text')}
        close={() => {}}
        content={
          <>
            <TextButton
              buttonText={say(POLICY)}
              color={AppColors.baseColor}
              style={styles.link}
              onPress={() => openPolicy(say(POLICY))}
            />
            <Button title={say('HM_privacy_agree')} onPress={props.onAgree} />
          </>
        }
      />
    </Overlay>
  )
})

const styles = StyleSheet.create({ link: { alignSelf: 'flex-start', marginVertical: MySize(8) } })
