/*
 * Shows the yacht charter page: an introduction, the enquiry form, the contact details, a link to
 * the terms and some featured yachts. The form's state lives in one `YachtCharteringStore`; the
 * rows read from it and write back through its setters. Submitting hands the terms to the store,
 * which checks and sends. The `at` of each `Spot` is the same name that the store's check gives
 * for a fault, so the two have to be changed together.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TermsStore } from '@/account'
import { gotoYachtTermsWebDetails } from '@/common/pages'
import { BottomButton } from '@/components/buttons/BottomButton'
import { TextButton } from '@/components/buttons/TextButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { openWheels } from '@/components/inputs/wheels'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { RadioGroup } from '@/components/named/RadioGroup'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock } from '@/kit/form/ContactBlock'
import { DateRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { FeaturedYachts } from './FeaturedYachts'
import { CHOICES, choices, YachtCharteringStore, type YachtChoice } from './YachtCharteringStore'
import { YachtIntroduction } from './YachtIntroduction'
import { type CharterTime, TIMES } from './yachts'

/**
 * The radio buttons stand in the order of the keys of `TIMES`.
 */
const times = Object.keys(TIMES) as CharterTime[]

/** What the platform's yacht charter is, and the enquiry for one. */
export default observer(function YachtCharteringScreen({ navigation }: ScreenProps) {
  // The store is a `Lasting`: its `written` and `takeBack` are there for this hook, so a new input
  // of the form belongs in `written` too.
  const store = useWritten(() => new YachtCharteringStore())
  // The initialiser runs once per mounted screen, so the same terms are shown by the page and
  // tested on submitting.
  const [terms] = useState(() => new TermsStore())
  return (
    <RecordPage
      title={translate('CH_Yacht_details_navigation_title')}
      navigation={navigation}
      check={store.check}
      terms={terms}
      foot={<BottomButton title={translate('lang_submit')} onPress={() => store.submit(terms)} />}
    >
      <YachtIntroduction />
      <Section title={translate('CH_Yacht_details_Your_Enquiry')}>
        <Spot at="charterDate">
          <DateRow
            required
            label={translate('CH_Yacht_details_Charter_Date')}
            date={store.charterDate}
            min={new Date(serverTime())}
            onDate={store.setCharterDate}
          />
        </Spot>
        <RadioGroup
          data={times.map((value) => ({ value, name: translate(TIMES[value]) }))}
          value={store.charterTime}
          onCheck={store.setCharterTime}
          style={styles.times}
        />
        {choices.map((choice) => (
          <ChoiceRow key={choice} store={store} choice={choice} />
        ))}
        <View style={styles.remarks}>
          <RemarksBox
            title={translate('CH_Yacht_details_Other_requests')}
            placeholder={translate('CH_Yacht_details_Up_to_characters')}
            value={store.remarks}
            onChangeText={store.setRemarks}
          />
        </View>
      </Section>
      <ContactBlock
        title={translate('CH_Yacht_details_Contact_Information')}
        contact={store.contact}
        rows={['contactEmail', 'contactNo', 'contactName']}
        required={['contactEmail', 'contactNo']}
      />
      <TextButton
        buttonText={translate('CH_Yacht_details_Terms_and_Conditions')}
        color={AppColors.baseColor}
        style={styles.terms}
        onPress={gotoYachtTermsWebDetails}
      />
      <FeaturedYachts />
    </RecordPage>
  )
})

/**
 * `choice` serves as the key into `CHOICES`, as the key of the chosen value and as the name of the
 * spot.
 */
interface ChoiceRowProps {
  store: YachtCharteringStore
  choice: YachtChoice
}

/**
 * One row for a value picked from a wheel. It is an observer of its own, because it is here that
 * `store.chosen` is read: a choice redraws this row and not the whole page. The screen above may
 * use it before this line, as it renders only after the module has been evaluated.
 */
const ChoiceRow = observer(function ChoiceRow({ store, choice }: ChoiceRowProps) {
  const label = translate(CHOICES[choice].label)
  const units = CHOICES[choice].units()
  const value = store.chosen[choice]
  const open = async () => {
    // There is one wheel, so the value goes in as an array of one and the choice is read from
    // index 0. If the wheel answers nothing, the former choice stays.
    const chosen = await openWheels({ title: label, data: units, value: [value] })
    if (chosen) store.choose(choice, String(chosen[0]))
  }
  // The store keeps the value of a unit and the row shows its label. If no unit has the stored
  // value, the row gets undefined and is left with its placeholder.
  return (
    <Spot at={choice}>
      <FieldRow
        required
        layout="above"
        frame="line"
        label={label}
        placeholder={translate('CH_Select')}
        value={units.find((unit) => unit.value === value)?.label}
        onPress={() => void open()}
      />
    </Spot>
  )
})

const styles = StyleSheet.create({
  times: { paddingHorizontal: AppDimens.margin },
  remarks: { paddingVertical: AppDimens.space_min },
  terms: { alignSelf: 'center', justifyContent: 'center', minHeight: 44 },
})
