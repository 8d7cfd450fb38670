import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { CountDownButton, type CountDownHandle, VerificationCodeBoxes } from '@/account'
import { BottomButton } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onBack, useRefresh } from '@/kit/page/useRefresh'
import { Note } from '../Note'
import { CodeEntry } from './CodeEntry'
import type { CodeParams } from './moneyAction'

const Code = observer(function Code({ entry }: { entry: CodeEntry }) {
  const next = useRef<CountDownHandle>(null)
  useEffect(() => next.current?._shouldStartCountting(true), [])
  return (
    <>
      <VerificationCodeBoxes callbakc={entry.confirm} />
      <CountDownButton
        ref={next}
        enable
        onClick={async (start) => start((await entry.sendCode()) ?? false)}
      />
    </>
  )
})

/** Asks for the code that confirms a money action. A finished action leads away from here. */
export default observer(function VerifyOTPCodeScreen({ navigation, route }: ScreenProps<CodeParams>) {
  const { summary } = route.params
  const [entry] = useState(() => new CodeEntry(route.params))
  const { sending } = entry
  // What is finished cannot be confirmed again; whoever comes back from a new sign-in goes on.
  useRefresh(() => sending.isDone && navigation.goBack(), onBack(navigation))
  useEffect(() => sending.leave, [sending])
  return (
    <>
      <HeaderBar title={translate('CD_verification_code')} navigation={navigation} />
      <PageContainer avoidKBcover style={styles.page}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {summary && (
            <Text accessibilityRole="header" style={styles.summary}>
              {summary}
            </Text>
          )}
          {sending.isUnclear ? (
            <Note text={translate('finance_unclear')} />
          ) : (
            <>
              <Text style={styles.sent}>
                {translate('CD_verification_sent')}
                <Text style={styles.email}>{entry.email}</Text>
              </Text>
              <Code entry={entry} />
            </>
          )}
        </ScrollView>
        {sending.isUnclear && <BottomButton title={translate('finance_check')} onPress={sending.check} />}
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  content: { flexGrow: 1, gap: AppDimens.space, padding: AppDimens.space_huge },
  summary: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_huge,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  sent: { ...textNormalGrey, textAlign: 'center' },
  email: { fontWeight: AppDimens.weight_600, color: AppColors.baseColor },
})
