/*
 * Offers the vessel's particulars as a PDF, shows the team that her labels name, and lists ways to
 * reach customer care. The team and the contacts are left out when there is nothing to show, while
 * the PDF row stays. The vessel brings the labels and the file name; the page store brings the
 * contact settings and does the opening of the PDF. A press on a contact hands its value to the
 * action stored beside it.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { signedIn } from '@/account'
import { callPhone, openMessenger } from '@/common/phone'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { RemoteImage } from '@/components/media/RemoteImage'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { copyText } from '@/platform/clipboard'
import { openLink } from '@/platform/links'
import type { VesselDetail } from './records'
import type { SnpVessselDetailStore } from './SnpVessselDetailStore'

/** Some phones have nothing that writes e-mails. */
async function writeTo(address: string) {
  // Copying comes first and is awaited, so the address is already on the clipboard, and the user
  // has been told, if no mail program opens afterwards.
  await copyText(address)
  Toast.success(translate('SP_asp_email_copy_success'), Toast.LONG)
  await openLink(`mailto:${address}`)
}

/**
 * Labels are keys here and are translated when drawn. Without customerCare in the settings, the
 * four values are undefined and the rows fall away later.
 */
const contactsOf = ({ customerCare = {} }: SnpVessselDetailStore['settings']) => [
  { label: 'SP_Hotline', icon: images.icon.icon_phone, value: customerCare.hotLine, run: callPhone },
  { label: 'SP_email', icon: images.insurance.email, value: customerCare.email, run: writeTo },
  {
    label: 'SP_WhatsApp',
    icon: images.icon.icon_whatsapp,
    value: customerCare.whatsApp,
    // Binds the name of the messenger, so that the row can call this action with the value alone,
    // just like the phone and e-mail ones.
    run: (number: string) => openMessenger('WhatsApp', number),
  },
  {
    label: 'SP_WeChat',
    icon: images.icon.icon_wechat,
    value: customerCare.wechat,
    run: (number: string) => openMessenger('WeChat', number),
  },
]

/** Her particulars to take along, and who helps with the purchase. */
export const MoreAboutHer = observer(function MoreAboutHer({
  vessel: { pdfName, vesselLabels = [] },
  page,
}: {
  vessel: VesselDetail
  page: SnpVessselDetailStore
}) {
  // Drops contacts without a value. With just a hotline and an e-mail address set, two rows
  // remain. Returning a new object from flatMap also tells TypeScript that value is a string from
  // here on, which the run functions demand.
  const contacts = contactsOf(page.settings).flatMap(({ value, ...way }) => (value ? { value, ...way } : []))
  // Compares with the number 1 strictly; a true or a '1' would not make a label part of the team.
  const team = vesselLabels.filter(({ isFixed }) => isFixed === 1)
  const openPdf = async () => {
    // Signing in is asked for at the press and not before, so guests see the row as well. If it
    // does not succeed, nothing is opened.
    if (await signedIn()) await page.openPdf()
  }
  return (
    <>
      <Section title={translate('SP_download_vessel_details')}>
        <FieldRow icon={images.icon.attachmentPdf} value={pdfName || 'PDF'} onPress={() => void openPdf()} />
      </Section>
      {team.length > 0 && (
        <Section padded title={translate('SP_professional_team_as')}>
          <View style={styles.team}>
            {team.map(({ display, iconUrl }) => (
              <View key={display} style={styles.member}>
                <RemoteImage source={iconUrl} showLoading={false} style={styles.face} />
                <Text style={styles.name}>{display}</Text>
              </View>
            ))}
          </View>
        </Section>
      )}
      {contacts.length > 0 && (
        <Section title={translate('SP_need_more_information')}>
          {contacts.map(({ label, icon, value, run }) => (
            <FieldRow
              key={label}
              layout="beside"
              frame="line"
              labelWidth={MySize(80)}
              icon={icon}
              label={translate(label)}
              value={value}
              onPress={() => void run(value)}
            />
          ))}
        </Section>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  team: { flexDirection: 'row', justifyContent: 'space-around' },
  member: { flex: 1, alignItems: 'center', gap: AppDimens.space_4 },
  face: { width: 40, height: 40, borderRadius: 20 },
  name: { ...textSmallBlack, textAlign: 'center' },
})
