import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { isPlainRecord } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { behind } from '@/components/overlay/layers'
import { WebPage } from '@/components/web/WebPage'
import type { MachineVerification } from '@/core/api/account'
import { isChinese } from '@/core/language/language'
import { VERIFICATION_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Link } from '../AccountForm'
import type { UserStore } from '../UserStore'

const SLIDE = 2

interface Props {
  /** The account store, which asks for the check and takes its result. */
  formStore: Pick<
    typeof UserStore,
    'machineVerification' | 'setMachineVerificationData' | 'addVerificationReload'
  >
  onVerifyComplete?: () => void
  style?: StyleProp<ViewStyle>
}

const renderFailed = (reload: () => void) => (
  <View style={styles.failed}>
    <Link text={translate('lang_loading_e')} onPress={reload} />
  </View>
)

function resultOf(message: string): MachineVerification | undefined {
  try {
    const result: unknown = JSON.parse(message)
    if (isPlainRecord(result) && typeof result.sessionId === 'string' && result.sessionId) return result
  } catch {
    // Pages post other things too.
  }
}

/** The sign-on service's own page, on which the user proves to be a person. Takes no room while none is asked for. */
export const MachineVerificationWebScreen = observer(function MachineVerificationWebScreen({
  formStore,
  onVerifyComplete,
  style,
}: Props) {
  const mode = formStore.machineVerification
  const [loads, setLoads] = useState(0)

  useEffect(() => formStore.addVerificationReload(() => setLoads((count) => count + 1)), [formStore])

  const page = mode === SLIDE ? 'ic' : 'nc'
  const url = `${VERIFICATION_URL}${page}.html?lang=${isChinese() ? 'zh' : 'en'}`
  const take = (message: string, isTrusted: boolean) => {
    const result = isTrusted ? resultOf(message) : undefined
    if (!result) return
    formStore.setMachineVerificationData(result)
    onVerifyComplete?.()
  }
  return (
    <View style={mode === 0 ? styles.none : [styles.check, style]} {...behind(mode === 0)}>
      <WebPage
        key={`${url} ${loads}`}
        url={url}
        title={translate('lang_security_check')}
        onMessage={take}
        renderFailed={renderFailed}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  none: { height: 0, overflow: 'hidden' },
  check: {
    height: AppDimens.MySize(52),
    marginTop: AppDimens.space_min,
    marginHorizontal: AppDimens.margin,
    overflow: 'hidden',
  },
  failed: { ...StyleSheet.absoluteFill, alignItems: 'center', backgroundColor: AppColors.white },
})
