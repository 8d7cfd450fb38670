/*
 * Lists the payment methods as radio buttons and lets the user complete the chosen one with days
 * or words. Everything typed goes into one `PaymentChoice`, and as the view observes it, a press
 * or a keystroke draws the page again. The form that opened the page hears of it only on
 * confirming, when the finished term goes to its callback.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PaymentMethods } from '@/components/forms/paymentMethods'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { handBack } from '../../pickers/handBack'
import { type ChosenTerm, PaymentChoice } from './PaymentChoice'

export interface PaymentChoiceParams {
  preValue?: ChosenTerm
  /**
   * Receives what `PaymentChoice.term` builds: the fields of the method with `description`,
   * `title` and `lineDays`, the last one a number or an empty string.
   */
  naviCbfun(term: Record<string, unknown>): void
}

/** Chooses the term of payment for a form. */
export default observer(function PaymentMethodView({ navigation, route }: ScreenProps<PaymentChoiceParams>) {
  const { preValue, naviCbfun } = route.params
  // `preValue` is read on the first render only, and its parts are copied into the choice. Leaving
  // without confirming therefore changes nothing in the form.
  const [choice] = useState(() => new PaymentChoice(preValue))
  const confirm = () => {
    // A method that takes days needs more than 0, and one that takes words needs more than blanks.
    // Otherwise the page stays open with a message, and the callback is not called.
    if (choice.isComplete) handBack(navigation, () => naviCbfun(choice.term))
    else Toast.info(translate('createrfq_common_input_failed'))
  }
  return (
    <RecordPage
      title={translate('lang_cart_shoppingCart_step_pay')}
      navigation={navigation}
      rightText={translate('lang_Confirm')}
      onRightPress={confirm}
    >
      <Section>
        {PaymentMethods.map((method) => {
          // Only the chosen method shows its input. Typed text outlives a change of method: after
          // '60' days and a press on another method, `choice.days` is still '60' and shows again
          // on return, while `term` leaves it out unless the chosen method takes days.
          const isChosen = choice.code === method.code
          const hint = translate(method.extraHintKey ?? '')
          return (
            <View key={method.code} style={styles.method}>
              <CheckBox
                kind="radio"
                label={translate(method.labelKey)}
                checked={isChosen}
                style={styles.choice}
                onPress={() => choice.choose(method)}
              />
              {isChosen && method.numeric && (
                <FieldRow
                  label={hint}
                  placeholder={translate('HM_tool_valuator_form_enter')}
                  extra={translate('lang_days')}
                  input={{ value: choice.days, decimals: 0, maxLength: 3, onChangeText: choice.setDays }}
                />
              )}
              {isChosen && method.otherInput && (
                <FieldRow
                  label={hint}
                  placeholder={translate('HM_tool_valuator_form_enter')}
                  input={{
                    value: choice.wording,
                    maxLength: 100,
                    clear: true,
                    onChangeText: choice.setWording,
                  }}
                />
              )}
            </View>
          )
        })}
      </Section>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  method: { borderBottomWidth: AppDimens.line, borderBottomColor: AppColors.line },
  choice: { minHeight: 48, paddingHorizontal: AppDimens.margin },
})
