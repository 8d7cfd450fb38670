/*
 * Describes a cargo in a panel over a map and starts the search for vessels. The
 * `MatchVesselsStore` decides whether the panel is shown and runs the match, while its `cargo`
 * store holds what is typed, the charter type and the contact. The tabs choose between the voyage
 * and the time charter form; remarks and contact stay below either. The keyboard and the match
 * button move the sheet through its ref, and its movements are passed on through `onMove`.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { Keyboard, StyleSheet, Text, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { Touchable } from '@/components/buttons/Touchable'
import { Tabs } from '@/components/display/Tabs'
import { FormPage } from '@/components/forms/FormPage'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import type { BottomSheetHandle } from '@/components/overlay/BottomSheet'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { FormCheck } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { PanelOverMap } from '@/vessels'
import type { CharteringType } from '../records'
import type { CargoFormProps } from './CargoFormFields'
import { MapPanel } from './MapPanel'
import type { MatchVesselsStore } from './MatchVesselsStore'
import { TimeCharterCargoForm } from './TimeCharterCargoForm'
import { tap } from './tap'
import { VoyageCharterCargoForm } from './VoyageCharterCargoForm'

/**
 * The order counts: `TypeTabs` drops the first entry for containers, which leaves them with a time
 * charter only.
 */
const TYPES: CharteringType[] = ['VC', 'TC']
const TITLES = { VC: 'CH_CHCVC', TC: 'CH_timecharter' }

/**
 * Used twice for guests, as the rows that are shown and as those that are required.
 */
const CONTACT: ContactField[] = ['companyName', 'contactName', 'contactNo', 'contactEmail']

/** Above the keyboard, with some of the map in sight, and out of its way. */
const restsIn = (room: number) => [MySize(8), Math.round(room * 0.32), room - MySize(88)]
/**
 * Places in the list `restsIn` returns, and so bound to its order. In a room of 600 the usual rest
 * is at 192, as 600 × 0.32 is 192; the smaller figure of `TOP` lies higher on the screen.
 */
const [TOP, USUAL] = [0, 1]

const TypeTabs = observer(function TypeTabs({ store }: CargoFormProps) {
  // Labels, selection and `onSelect` must share this one list. For containers it is just `TC`, so
  // index 0 means a time charter there but a voyage elsewhere.
  const types = store.isContainer ? TYPES.slice(1) : TYPES
  return (
    <Tabs
      look="stacked"
      labels={types.map((type) => translate(TITLES[type]))}
      selected={types.indexOf(store.charteringType)}
      onSelect={(index) => store.setCurrentTab(types[index] ?? 'VC')}
    />
  )
})

/** Guests say who they are; users find what is known of them. */
const GuestContactBlock = observer(function GuestContactBlock({ store }: CargoFormProps) {
  // Decides both the offer to sign in and what is required: a guest has to fill all four contact
  // fields, a user none of them.
  const isGuest = !currentUser.isLogin
  return (
    <>
      {isGuest && (
        <Touchable style={styles.signIn} onPress={() => void store.signIn()}>
          <Text style={textNormalGrey}>
            {`${translate('CH_alreadyHasAnAccount')} `}
            <Text style={styles.link}>{translate('CH_SignIn')}</Text>
          </Text>
        </Touchable>
      )}
      <ContactBlock contact={store.contact} rows={CONTACT} required={isGuest ? CONTACT : []} />
    </>
  )
})

interface MatchCargoFormPanelProps {
  /**
   * The store of the whole match; the forms inside get only its `cargo`.
   */
  store: MatchVesselsStore
  onMove(panel: PanelOverMap): void
}

/** Where a cargo is described, before vessels are matched to it. */
export const MatchCargoFormPanel = observer(function MatchCargoFormPanel({
  store,
  onMove,
}: MatchCargoFormPanelProps) {
  // The sheet is moved by calls and not by state, so a move does not render the form again.
  const panel = useRef<BottomSheetHandle>(null)
  const { cargo } = store
  // Subscribed once, as the ref and the two indexes do not change between renders. While the
  // keyboard is up the sheet rests at the top, which leaves the fields the most room; afterwards
  // it returns to its usual place.
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => panel.current?.snapToIndex(TOP)),
      Keyboard.addListener('keyboardDidHide', () => panel.current?.snapToIndex(USUAL)),
    ]
    // Both listeners belong to this mounting and end with it; otherwise each new mounting would
    // add another pair.
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])
  const match = () => {
    // What is missing may be out of sight.
    panel.current?.snapToIndex(USUAL)
    // After "cancel", the next press counts at once.
    void store.matchVessels()
  }
  // `startsAt` and `keepsFree` name the same rest, so the buttons of the map are kept clear of the
  // place where the panel first stands. In another modal state the panel is hidden but stays
  // mounted, which keeps what was entered. `hidden` becomes padding at the end of the form, so
  // that its last rows can be scrolled into view.
  return (
    <MapPanel
      ref={panel}
      isShown={store.activeModal === 'SELECT_TC_VC'}
      restsIn={restsIn}
      startsAt={USUAL}
      keepsFree={USUAL}
      onMove={onMove}
      titleComponent={<TypeTabs store={cargo} />}
      body={({ scrolls, hidden }) => (
        <FormCheck value={cargo.check}>
          <FormPage
            scrollEnabled={scrolls}
            style={styles.page}
            contentContainerStyle={{ paddingBottom: hidden }}
          >
            <View style={styles.form}>
              {cargo.charteringType === 'VC' ? (
                <VoyageCharterCargoForm store={cargo} />
              ) : (
                <TimeCharterCargoForm store={cargo} />
              )}
              <Section>
                <RemarksBox
                  title={translate('lang_remarks')}
                  value={cargo.remark}
                  onChangeText={cargo.setRemark}
                />
              </Section>
              <GuestContactBlock store={cargo} />
            </View>
          </FormPage>
        </FormCheck>
      )}
      foot={
        <BottomButton {...tap} title={translate('CH_match')} buttonName="Match Vessels" onPress={match} />
      }
    />
  )
})

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.background },
  form: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  signIn: { minHeight: 44, justifyContent: 'center', paddingHorizontal: AppDimens.margin },
  link: { color: AppColors.baseColor, fontWeight: AppDimens.weight_600 },
})
