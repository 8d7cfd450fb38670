/*
 * Lets an owner change the crew of a package, or put together an own one, and send it as an
 * enquiry. `CrewRequest` holds the rows, the chosen package and the sums; the screen reads them as
 * an observer and sends each change back to it. After sending, the card of each enquiry that
 * nobody has heard of is posted to the chat, and where that fails the page of the order opens.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { signedInToSend } from '@/account'
import { CrewingStatus } from '@/chat'
import { AddButton } from '@/components/buttons/AddButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { ask } from '@/components/overlay/Dialog'
import { openChoice } from '@/components/overlay/openChoice'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { formInFront } from '@/kit/sending/sent'
import { CrewTexts } from '../CrewTexts'
import { CrewTable } from '../crew/CrewTable'
import { CrewTotals } from '../crew/CrewTotals'
import { isCardOut, postCard } from '../dealchat/postCard'
import { OWN_CREW } from '../records'
import { type CrewChoice, CrewRequest } from './CrewRequest'
import { openRankPicker } from './openRankPicker'

/** Whoever has changed a crew is asked before another one takes its place. */
const mayReplace = () =>
  ask({
    title: translate('Crew_Manning_packge_config'),
    message: translate('Crew_Manning_packge_config_tips'),
    no: translate('Crew_Manning_Custom_Cancel'),
    yes: translate('Crew_Manning_Custom_OK'),
  })

/** The crew that an owner has chosen, to be changed rank by rank and asked for. */
export default observer(function CrewManningCustomizeScreen({ navigation, route }: ScreenProps<CrewChoice>) {
  const { vesselType } = route.params
  // Its constructor already starts loading the packages, so the refresh below covers the texts
  // alone.
  const request = useWritten(() => new CrewRequest(route.params))
  const { packages, crew, options, chosen, isCustomized, nationality } = request
  useRefresh(CrewTexts.load, onOpen)

  const choosePackage = async () => {
    const names = options.map(({ vesselSpecific }) => CrewTexts.vesselSpecific(vesselSpecific))
    // The own crew stands after the packages in the list, so its index is their count: with
    // packages at 0 and 1, it is 2.
    const selected = chosen ? options.indexOf(chosen) : options.length
    const picked = await openChoice({ options: [...names, translate('Crew_Manning_Customize')], selected })
    if (picked === undefined || picked === selected) return
    // Choosing replaces all rows, hence the question once they have been changed. For the last
    // entry `options[picked]` is undefined, which `choose` takes as an own crew and starts it
    // empty.
    if (!crew.isChanged || (await mayReplace())) request.choose(options[picked]?.vesselSpecific)
  }
  const addCrew = async () => {
    // The picker is given the present rows and its answer replaces them all, so it has to hold the
    // ones that stay as well. Without an answer the crew is left alone.
    const rows = await openRankPicker({ vesselType, nationality, crew: crew.rows, packages: options })
    if (rows) request.setRows(rows)
  }
  const send = async () => {
    if (!(await signedInToSend())) return
    // The two results are independent: `ids` may name an earlier enquiry whose answer was lost
    // even where this one was not sent, and may be empty where it was.
    const { isSent, ids } = await request.send()
    if (isSent) {
      navigation.goBack()
      // The chat may not open: whoever hears nothing would send it again.
      Toast.success(translate('lang_sent_successfully'))
    }
    // Runs for unsent requests too, because of such an earlier enquiry. Cards go one after the
    // other, each awaited before the next.
    for (const id of ids) {
      // Noted before the waits below, so that the order page does not open over a page the user
      // has moved on to meanwhile.
      const page = formInFront()
      // The status is part of the key under which the phone remembers a card, so `isCardOut` finds
      // the card only under the status it was sent with.
      const step = { id, status: CrewingStatus.PENDING_QUOTE }
      // Of an earlier one, its owner may have told on its page. That sends the card again where it fails here, too.
      const isTold = (await isCardOut(step)) || (await postCard(step))
      if (!isTold && page.isInFront()) NavigationService.navigate('CrewManningOrderDetail', { orderId: id })
    }
  }
  // Reset is offered for a changed package only, adding and removing ranks for an own crew only.
  // The totals appear as soon as there are rows, but sending needs `crew.size`, which counts
  // people: rows that all have the number 0 show totals and cannot be sent.
  return (
    <RecordPage
      title={CrewTexts.vesselType(vesselType)}
      navigation={navigation}
      rightText={!isCustomized && crew.isChanged ? translate('Crew_Manning_Page_Reset') : undefined}
      onRightPress={crew.reset}
      store={packages}
      foot={
        <PriceFooterBar
          amountName={translate('Crew_Manning_Total_Monthly_Salary')}
          amountValue={crew.monthlyPay}
          titles={[translate('Crew_Manning_Send_Crewing_Request')]}
          disabled={!crew.size}
          footerButtonClick={send}
        />
      }
    >
      <Section>
        <FieldRow
          layout="above"
          label={translate('Crew_Manning_Package')}
          value={
            chosen ? CrewTexts.vesselSpecific(chosen.vesselSpecific) : translate('Crew_Manning_Customize')
          }
          end="down"
          onPress={() => void choosePackage()}
        />
      </Section>
      <Section title={translate('Crew_Manning_Salary')}>
        <CrewTable
          crew={crew}
          ship={{
            vesselType,
            vesselSpecific: chosen?.vesselSpecific,
            packetId: chosen?.packetId ?? OWN_CREW,
          }}
          canRemove={isCustomized}
        />
        {isCustomized && (
          <AddButton
            title={translate('Crew_Manning_Add_Crew')}
            onPress={() => void addCrew()}
            style={styles.add}
          />
        )}
        {crew.rows.length > 0 ? (
          <CrewTotals size={crew.size} monthlyPay={crew.monthlyPay} />
        ) : (
          <Text style={styles.tip}>{translate('Crew_Manning_Add_Crew_Tips')}</Text>
        )}
      </Section>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  add: { margin: AppDimens.margin },
  tip: { ...textNormalGrey, padding: AppDimens.margin, paddingTop: 0, textAlign: 'center' },
})
