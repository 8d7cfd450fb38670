/*
 * Lays out one scrolling page of translated blocks that ends in a form. The screen takes an
 * AspJoinStore from useWritten and only passes it on; JoinForm reads the values, errors and
 * readiness from it and writes each change back. A field has no name in this exchange: its
 * position in inputInfos is the index given to inputs, change and tipOf, so these must agree on
 * one order. The button in the opening block leads to the form by scrolling to the end of the
 * page.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { digitsIn } from '@/common/texts'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Button } from '@/components/buttons/Button'
import { TextButton } from '@/components/buttons/TextButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import { openPortPicker, PopularPortTypeMS } from '@/components/select/PortPickerModal'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { Block, IconGrid, NumberedSteps, Opening, Points } from '../parts'
import { serviceKinds } from '../serviceKinds'
import { PAGE } from './AspJoinApi'
import { AspJoinStore, inputInfos } from './AspJoinStore'

const { icon } = images

const BENEFITS = [
  { icon: icon.search, title: 'asp_benefit_1', text: 'asp_benefit_1_text' },
  { icon: images.tabBar.ic_notification, title: 'asp_benefit_2', text: 'asp_benefit_2_text' },
]
/**
 * Titles alone, since the render gives each the same icon: 'asp_criteria_1' becomes { icon:
 * icon.check, title: 'asp_criteria_1' }.
 */
const CRITERIA = ['asp_criteria_1', 'asp_criteria_2', 'asp_criteria_3']

/** What an authorised service provider is, and the form to become one. */
export default observer(function ServiceProviderProgrammeScreen({ navigation }: ScreenProps) {
  // Handed over as a function, so that a render does not itself construct another store here.
  const store = useWritten(() => new AspJoinStore())
  // Lets the apply button call scrollToEnd. This reaches the form only because JoinForm is the
  // last child of the scroll view; a long block put below it would be shown instead.
  const page = useRef<ScrollView>(null)
  return (
    <>
      <HeaderBar title={translate('asp_title')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <ScrollView ref={page} keyboardShouldPersistTaps="handled">
          <Opening title="asp_title" text="asp_Enjoy_increase">
            <Button
              title={translate('asp_apply_now')}
              theme="FLEX"
              onPress={() => page.current?.scrollToEnd()}
            />
          </Opening>
          <View style={styles.blocks}>
            <Block title="asp_What_is_ASP" text="asp_What_is_ASP_detail">
              <TextButton
                buttonText={translate('asp_What_is_ASP_detail_learn')}
                color={AppColors.baseColor}
                style={styles.link}
                onPress={() =>
                  navigation.navigate('webDetails', { title: translate('asp_title'), url: PAGE })
                }
              />
            </Block>
            <Block title="asp_Be_an_ASP" text="asp_We_welcome_all_committe" />
            <Block title="asp_Key_Benefit">
              <Points points={BENEFITS} />
            </Block>
            <Block title="asp_Shipowner_Coverag" text="asp_coverage_text" />
            <Block title="asp_Services_Categorie">
              <IconGrid points={serviceKinds} />
            </Block>
            <Block title="asp_to_be_an_AS">
              <NumberedSteps
                titles={['ktr_our_KTR_network_title1', 'ktr_our_KTR_network_title2', 'asp_step_3']}
              />
            </Block>
            <Block title="asp_Managing_Transaction">
              <NumberedSteps titles={['asp_order_1', 'asp_order_2', 'asp_order_3']} />
            </Block>
            <Block title="asp_Criteria_to_be_ASP">
              <Points points={CRITERIA.map((title) => ({ icon: icon.check, title }))} />
            </Block>
            <JoinForm store={store} />
          </View>
        </ScrollView>
      </PageContainer>
    </>
  )
})

/**
 * Draws one row for each entry of inputInfos. It is an observer of its own, so a change to the
 * inputs or errors it reads renders the form again without the screen having to read them. While
 * inputFinish is false the button is disabled, and submit is also what it gets as whyNot, so a
 * press on the disabled button and one on the enabled button have the same handler.
 */
const JoinForm = observer(function JoinForm({ store }: { store: AspJoinStore }) {
  // The functions are taken off the store and called without it, so the store has to keep them
  // bound. Reading inputs and inputFinish here, during the render, is what makes the observer
  // follow them.
  const { inputs, change, tipOf, inputFinish, submit } = store
  // Port fields are not typed into: a press on the row opens the picker, and the name of the
  // chosen port is stored as plain text under the row's index. For the row at index 2, a port
  // named 'Santos' ends up as change(2, 'Santos').
  const choosePort = async (index: number) => {
    const port = await openPortPicker({ type: PopularPortTypeMS })
    // Without a chosen port the field keeps its former value.
    if (port) change(index, port.name)
  }
  return (
    <Section title={translate('asp_Join_our_ASP_networ')}>
      {inputInfos.map(({ title, isPort, maxLength, keyboardType }, index) => (
        <FieldRow
          key={title}
          layout="above"
          frame="line"
          required
          label={translate(title)}
          placeholder={translate('asp_input_placeholder')}
          error={tipOf(index)}
          {...(isPort
            ? { value: inputs[index], onPress: () => void choosePort(index) }
            : {
                input: {
                  value: inputs[index],
                  // The keyboard type alone does not keep letters out, as text can also be pasted,
                  // hence the digitsIn filter for number pads. Email fields switch off automatic
                  // capitals. The multiline field is found by position: with six entries it is the
                  // one at index 5, so an entry appended to inputInfos takes that role over.
                  onChangeText: (text) => change(index, text),
                  maxLength,
                  keyboardType,
                  filter: keyboardType === 'number-pad' ? digitsIn : undefined,
                  autoCapitalize: keyboardType === 'email-address' ? 'none' : undefined,
                  multiline: index === inputInfos.length - 1,
                },
              })}
        />
      ))}
      <ActionBar
        // What is missing is said in its field.
        actions={[
          { title: translate('asp_submit'), disabled: !inputFinish, whyNot: submit, onPress: submit },
        ]}
      />
    </Section>
  )
})

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  blocks: { gap: AppDimens.space_small, padding: AppDimens.space_small },
})
