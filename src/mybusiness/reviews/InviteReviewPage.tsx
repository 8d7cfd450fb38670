/*
 * Lets the user type the addresses of partners and ask them all for a review. The rows, their
 * limits and the sending belong to the Invitees store that is passed in; this page draws the rows
 * and decides how to tell the result. That depends on whether any letter went out, and on whether
 * the user is still on the page when the answer comes.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { ImageButton } from '@/components/buttons/ImageButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { openDialog } from '@/components/overlay/Dialog'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { inARow } from '@/i18n/inARow'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { LineRows } from '@/kit/form/LineRows'
import { Spot } from '@/kit/form/Spot'
import { RecordBody } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { openSent } from '@/kit/sending/sent'
import type { Invitees } from './Invitees'

interface Props {
  store: Invitees
  navigation: ScreenNavigation
}

/** Asks partners for a review of the user's company. */
export const InviteReviewPage = observer(function InviteReviewPage({ store, navigation }: Props) {
  const invite = async () => {
    const answer = await store.inviteByEmails()
    // No answer means that the check found a fault or the sending did not succeed; the page then
    // adds no message of its own.
    if (!answer) return
    const { before, isSent } = answer
    const note = before.length > 0 ? phrase(translate('minisite_invited_before'), inARow(before)) : undefined
    const title = translate('lang_Review_Toast_successfully_lable')
    // With two addresses, one of them invited before, isSent is true and the sent page names that
    // one in its subtitle. With both invited before, nothing went out and the note stands alone:
    // in a dialog here, or in a toast if the user has left during the wait, so that no dialog
    // covers another screen.
    if (isSent)
      openSent(navigation, {
        title,
        subtitle: note,
        buttonText: translate('lang_Review_Back'),
        onButtonPress: (page) => page.goBack(),
      })
    else if (!navigation.isFocused()) Toast.info(note ?? '', Toast.LONG)
    else openDialog({ message: note, buttons: [{ text: translate('lang_OK') }] })
  }
  // The index given to Spot as text must match the one in the store's findFault, or a fault would
  // not find its row. Adding is withdrawn when the store is full, and the remove button appears
  // only from two rows on, so at least one row stays.
  return (
    <RecordBody
      navigation={navigation}
      check={store.check}
      foot={
        <ActionBar
          actions={[{ title: translate('lang_Invite'), disabled: store.isEmpty, onPress: invite }]}
        />
      }
    >
      <Section title={translate('ME_mybusiness_InviteReview_Invitation_title')}>
        <Text style={styles.introduction}>{translate('ME_mybusiness_InviteReview_Introduction_title')}</Text>
        <LineRows
          lines={store.rows}
          addText={translate('ME_mybusiness_InviteReview_Add_Invitee')}
          onAdd={store.isFull ? undefined : store.add}
        >
          {(row, index) => (
            <Spot at={String(index)}>
              <View style={styles.row}>
                <FieldRow
                  style={styles.email}
                  frame="line"
                  value={row.email}
                  placeholder={translate('ME_mybusiness_businesspartner_profile_email_hint')}
                  input={{
                    accessibilityLabel: `${translate('lang_Email')} ${index + 1}`,
                    value: row.email,
                    // Passes the row itself and not its index, so the change reaches the right row
                    // even after others are removed.
                    onChangeText: (email) => store.change(row, email),
                    keyboardType: 'email-address',
                    autoCapitalize: 'none',
                    maxLength: 100,
                  }}
                />
                {store.rows.length > 1 && (
                  <ImageButton
                    accessibilityLabel={`${translate('common_remove')} ${index + 1}`}
                    icon={images.icon.delete}
                    onPress={() => store.remove(row)}
                  />
                )}
              </View>
            </Spot>
          )}
        </LineRows>
      </Section>
    </RecordBody>
  )
})

const styles = StyleSheet.create({
  introduction: { ...textNormalGrey, lineHeight: 20, paddingHorizontal: AppDimens.margin },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: AppDimens.space_small },
  email: { flex: 1 },
})
