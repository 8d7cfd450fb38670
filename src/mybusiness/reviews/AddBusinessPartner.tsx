/*
 * Collects the details of one business partner and hands them to the screen that asked, through a
 * callback in the route's params; the form itself sends nothing to a server. The values live in a
 * PartnerForm, which each field updates through its type method. Confirm goes on only when the
 * check finds no fault, then passes the profile on and goes back.
 */
import { makeAutoObservable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { isEmail } from '@/common/texts'
import { BottomButton } from '@/components/buttons/BottomButton'
import { Check, type Fault, missing } from '@/components/forms/Check'
import { FieldRow } from '@/components/inputs/FieldRow'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { noteSent, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'

/**
 * Serves as both the starting value and the type of a profile. It can be shared because typing
 * replaces the profile and does not write into it.
 */
const emptyProfile = { name: '', email: '', company: '', number: '' }

export interface PartnerParams {
  /** Gets the partner. */
  naviCbfun?(profile: typeof emptyProfile): void
}

const text = (end: string) => `ME_mybusiness_businesspartner_profile_${end}`

/**
 * Pairs each profile field with its part of the text keys, in the order shown: 'company' gets its
 * label from 'ME_mybusiness_businesspartner_profile_companyname_label'.
 */
const FIELDS = [
  ['name', 'contactname'],
  ['email', 'email'],
  ['company', 'companyname'],
  ['number', 'contactnumber'],
] as const

class PartnerForm {
  profile = emptyProfile
  readonly check = new Check(() => this.findFault())

  constructor() {
    // autoBind is needed because the screen takes type out of the form and calls it without its
    // object.
    makeAutoObservable(this, {}, { autoBind: true })
  }

  type(typed: Partial<typeof emptyProfile>) {
    this.profile = { ...this.profile, ...typed }
  }

  /**
   * Gives the first fault only, in the order of the fields. Values are trimmed first, so a name of
   * spaces counts as empty. The number is optional and is not looked at.
   */
  private findFault(): Fault | undefined {
    const { name, email, company } = this.profile
    const fault = (at: string, says: string) => ({ at, message: translate(text(`errormessage_${says}`)) })
    if (!name.trim()) return fault('name', 'isNameNull')
    if (!email.trim()) return fault('email', 'isEmailNull')
    if (!isEmail(email.trim())) return fault('email', 'isEmailInvalid')
    return company.trim() ? undefined : missing('company', 'lang_CompanyName')
  }
}

/** Somebody at another company, for whoever has asked for one. */
export default observer(function AddBusinessPartner({
  navigation,
  route,
}: ScreenProps<PartnerParams | undefined>) {
  const { profile, check, type } = useWritten(() => new PartnerForm())
  const confirm = () => {
    if (!check.passes()) return
    // Only the email is trimmed here; the other values go out as typed. With no callback in the
    // params, the form just closes.
    route.params?.naviCbfun?.({ ...profile, email: profile.email.trim() })
    noteSent()
    navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('ME_mybusiness_businesspartner_commonheader_title')}
      navigation={navigation}
      check={check}
      foot={<BottomButton title={translate('Confirm')} onPress={confirm} />}
    >
      <Section>
        {FIELDS.map(([field, key]) => (
          <Spot key={field} at={field}>
            <FieldRow
              required={field !== 'number'}
              frame="line"
              label={translate(text(`${key}_label`))}
              placeholder={translate(text(`${key}_hint`))}
              input={{
                value: profile[field],
                onChangeText: (typed) => type({ [field]: typed }),
                maxLength: 100,
                ...(field === 'email' && { keyboardType: 'email-address', autoCapitalize: 'none' }),
                ...(field === 'number' && { keyboardType: 'phone-pad' }),
              }}
            />
          </Spot>
        ))}
      </Section>
      <Text style={styles.note}>{translate(text('noteinfo'))}</Text>
    </RecordPage>
  )
})

const styles = StyleSheet.create({ note: textSmallGrey })
