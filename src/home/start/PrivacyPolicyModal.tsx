import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { privacyPolicy } from '@/common/addresses'
import { Button } from '@/components/buttons/Button'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { DialogBox } from '@/components/overlay/Dialog'
import { Overlay } from '@/components/overlay/overlays'
import { CHINESE } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate, translatorOf } from '@/i18n/translate'
import { preferredLanguage } from '@/platform/locale'
import { closeApplication } from '@/platform/system'

const POLICY = 'ME_mybusiness_account_AboutConfig_PrivacyPolicy_title'

function openPolicy(title: string) {
  const inChinese = preferredLanguage() === CHINESE
  const url = `${privacyPolicy(inChinese)}?lang=${inChinese ? 'zh' : 'en'}`
  NavigationService.navigate('webDetails', { title, url })
}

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
  const [isRefused, setRefused] = useState(false)
  useEffect(() => {
    if (visible) void translatorOf(preferredLanguage()).then((translator) => setSay(() => translator))
  }, [visible])
  const refuse = () => {
    setRefused(true)
    closeApplication()
  }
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
            {isRefused && (
              <Text accessibilityRole="alert" style={styles.refused}>
                {say('HM_privacy_needed')}
              </Text>
            )}
            <View style={styles.answers}>
              <Button title={say('HM_privacy_agree')} onPress={props.onAgree} />
              <Button theme="SECONDARY_BUTTON" title={say('HM_privacy_disagree')} onPress={refuse} />
            </View>
          </>
        }
      />
    </Overlay>
  )
})

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginVertical: MySize(8) },
  refused: {
    marginBottom: AppDimens.space_small,
    fontSize: AppDimens.font_size_normal,
    lineHeight: MySize(20),
    color: AppColors.textBlack,
  },
  answers: { gap: AppDimens.space_min },
})
