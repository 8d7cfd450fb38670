import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isEmail } from '@/common/texts'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { openSheet } from '@/components/overlay/Sheet'
import { AnalyticsModuleName, logTapButtonEvent } from '@/core/analytics/analytics'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { sendStep } from '@/kit/sending/sent'
import { SNPApi } from '../SNPApi'

/** Whoever gives up a vessel may want the platform to look for another: it says whether it offers that. */
export async function offerService(isHere: () => boolean) {
  const answer = await SNPApi.askForService()
  const id = isDone(answer) ? answer.data : undefined
  // Whoever has gone on meanwhile is not asked on another page.
  if (!id || !isHere()) return
  void logTapButtonEvent({
    buttonName: 'RECOMMENDSERVICE',
    screenClass: NavigationService.getCurrentRouteName(),
    moduleName: AnalyticsModuleName.SHIP_SALES,
  })
  openSheet((close) => <ServiceOffer id={id} close={close} />, { title: translate('SP_service_offer') })
}

const ServiceOffer = observer(function ServiceOffer({ id, close }: { id: string; close(): void }) {
  const [email, setEmail] = useState('')
  const [error, setError] = useState('')
  const { isLogin } = currentUser
  async function accept() {
    const address = email.trim()
    // Nobody knows yet how to reach a guest.
    if (!isLogin && !isEmail(address)) return setError(translate('lang_email_format_error'))
    setError('')
    const answer = await sendStep(() => SNPApi.acceptService(id, isLogin ? undefined : address), {
      thing: `service ${id}`,
      doubt: 'lang_maybe_twice',
    })
    if (!answer) return
    void logTapButtonEvent({
      buttonName: isLogin ? 'UerAgreeSNPService' : 'VisitorAgreeSNPService',
      screenClass: 'FavoriteServicesModal',
      moduleName: AnalyticsModuleName.SHIP_SALES,
    })
    close()
    Toast.success(translate('SP_Entrusted_successfully'))
  }
  return (
    <View style={styles.offer}>
      <Text style={textNormalBlack}>{translate('SP_service_offer_text')}</Text>
      {!isLogin && (
        <FieldRow
          required
          frame="box"
          label={translate('lang_Email')}
          input={{ value: email, keyboardType: 'email-address', maxLength: 100, onChangeText: setEmail }}
          error={error}
        />
      )}
      <BottomButton title={translate('SP_service_accept')} onPress={accept} />
    </View>
  )
})

const styles = StyleSheet.create({ offer: { gap: AppDimens.space_small, padding: AppDimens.space } })
