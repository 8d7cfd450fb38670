import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { gotoTermsWebDetails } from '@/common/pages'
import { useEvent } from '@/common/useEvent'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

interface Props {
  /** Gets every change of the tick. */
  callBack: (agree: boolean) => void
  /** Each time it turns true, a reminder points at the box. */
  visible?: boolean
  navigation: Pick<ScreenNavigation, 'addListener'>
  style?: StyleProp<ViewStyle>
}

/** The tick by which a form's user agrees to the terms. It holds until the screen is left. */
export const TermsAgreementCheckbox = observer(function TermsAgreementCheckbox({
  callBack,
  visible = false,
  navigation,
  style,
}: Props) {
  const [isTicked, setTicked] = useState(false)
  const [reminder, setReminder] = useState({ visible, isShown: visible })
  if (reminder.visible !== visible) setReminder({ visible, isShown: visible })

  const tick = (agree: boolean) => {
    setTicked(agree)
    setReminder({ visible, isShown: false })
    callBack(agree)
  }
  const untick = useEvent(() => tick(false))
  useEffect(() => navigation.addListener('blur', untick), [navigation])
  // The form may have kept an earlier agreement, and a new box has no tick.
  useEffect(untick, [])

  const [sentence, terms] = [translate('mobile_bunkering_Agree'), translate('MS_terms_and_conditions')]
  return (
    <View style={[styles.row, style]}>
      {reminder.isShown && (
        <View style={styles.reminder} role="alert">
          <Text style={styles.reminderText}>{translate('ME_please_agree_to_terms')}</Text>
          <View style={styles.tip} />
        </View>
      )}
      <CheckBox
        checked={isTicked}
        accessibilityLabel={sentence + terms}
        style={styles.box}
        onPress={() => tick(!isTicked)}
      />
      <Text style={styles.text}>
        <Text aria-hidden onPress={() => tick(!isTicked)}>
          {sentence}
        </Text>
        <Text role="link" style={styles.terms} onPress={gotoTermsWebDetails}>
          {terms}
        </Text>
      </Text>
    </View>
  )
})

const TIP = 8

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingVertical: AppDimens.space_least,
    paddingHorizontal: AppDimens.margin,
    // The reminder stands over whatever follows.
    zIndex: 1,
  },
  box: { marginRight: AppDimens.space_least },
  text: {
    flex: 1,
    fontSize: AppDimens.font_size_normal,
    lineHeight: AppDimens.MySize(22),
    color: AppColors.textColor,
  },
  terms: { color: AppColors.baseColor },
  reminder: {
    position: 'absolute',
    left: AppDimens.margin - 4,
    bottom: '100%',
    maxWidth: '90%',
    padding: AppDimens.space_least,
    borderRadius: 8,
    backgroundColor: AppColors.grey2,
  },
  reminderText: { fontSize: AppDimens.font_size_normal, color: AppColors.white },
  tip: {
    position: 'absolute',
    left: 8,
    top: '100%',
    borderTopWidth: TIP,
    borderLeftWidth: TIP,
    borderRightWidth: TIP,
    borderTopColor: AppColors.grey2,
    borderLeftColor: AppColors.transparent,
    borderRightColor: AppColors.transparent,
  },
})
