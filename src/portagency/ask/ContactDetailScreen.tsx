/*
 * Asks a guest for four contact details, or offers signing in instead. The store made here lasts
 * as long as the screen: the fields edit its contact, the button submits it, and leaving the page
 * closes it. Submitting and signing in both end by going back, so the answer goes out from the
 * effect's cleanup and not from the buttons.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { GuestContact } from './GuestContact'

/**
 * Serves as both the rows and the required marks. `GuestContact` checks the same four from a list
 * of its own, so the two have to agree.
 */
const ALL: ContactField[] = ['contactName', 'contactNo', 'contactEmail', 'companyName']

/** A guest says how agencies can answer, or signs in. */
export default observer(function ContactDetailScreen({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const [store] = useState(() => new GuestContact())
  // Returns `close` as the cleanup, so it runs on unmounting, also when the guest just goes back.
  useEffect(() => store.close, [store])
  return (
    <RecordPage
      title={translate('SP_account_contact_info')}
      navigation={navigation}
      check={store.check}
      foot={
        <BottomButtonBar
          title={translate('lang_submit')}
          disabled={!store.isComplete}
          whyNot={store.check.passes}
          onPress={store.submit}
        />
      }
    >
      <Section>
        <FieldRow
          layout="beside"
          labelWidth="auto"
          label={translate('SP_alreadyHasAnAccount')}
          value={translate('SignIn')}
          valueStyle={{ color: AppColors.baseColor }}
          onPress={() => void store.signIn()}
        />
      </Section>
      <ContactBlock
        title={translate('PA_Not_member_Leave_your_contact_detail')}
        contact={store.contact}
        rows={ALL}
        required={ALL}
      />
    </RecordPage>
  )
})
