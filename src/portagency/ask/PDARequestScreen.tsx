import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { TermsStore } from '@/account'
import { DISPLAY_TIME_V1 } from '@/common/dates'
import { formatCurrency } from '@/common/numbers'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { VesselNameField } from '@/components/named/VesselNameField'
import { PopularPortTypeBunker } from '@/components/select/ports'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { Pair } from '@/kit/form/Pair'
import { DateRow, PortRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { FoldLink } from '@/kit/record/FoldLink'
import { CallStatusTag } from '../CallCard'
import { CallFacts } from '../CallFacts'
import { waitsFor } from '../callStage'
import { PurposeTiles } from '../home/PurposeTiles'
import { purposes } from '../purposes'
import type { PortCallParams } from '../routes'
import { BunkeringSection } from './BunkeringSection'
import { CargoOperationsSection } from './CargoOperationsSection'
import { callDraft } from './drafts'
import { HusbandrySection } from './HusbandrySection'
import { PDARequestStore } from './PDARequestStore'

const DAY = 86_400_000

const SHORT: ContactField[] = ['contactEmail', 'contactNo']
const LONG: ContactField[] = [...SHORT, 'companyName', 'contactName']

interface PartProps {
  store: PDARequestStore
}

const CallPart = observer(function CallPart({
  store,
  canChoosePort,
}: PartProps & { canChoosePort: boolean }) {
  const { port, vessel } = store
  const label = translate('PA_Port_Of_Call')
  return (
    <>
      <Section>
        {canChoosePort ? (
          <Spot at="port">
            <PortRow
              required
              popular={PopularPortTypeBunker}
              label={label}
              port={port}
              onPort={store.setPort}
            />
          </Spot>
        ) : (
          <FieldRow layout="above" frame="line" label={label} value={port?.display} />
        )}
        <Spot at="vessel">
          <VesselNameField
            isRequired
            placeholder={translate('PA_select_vessel')}
            vesselName={vessel?.vesselName}
            vesselCountryCode2d={vessel?.countryCode2d}
            withMeasures
            setSelectedVessel={store.setSelectedVessel}
          />
        </Spot>
        {vessel?.imo && (
          <Pair>
            <FieldRow layout="above" frame="line" label="IMO" value={vessel.imo} />
            <FieldRow
              layout="above"
              frame="line"
              label="GRT"
              value={vessel.gt ? formatCurrency(vessel.gt, 0) : '--'}
            />
          </Pair>
        )}
        <Spot at="eta">
          <DateRow
            required
            label={translate('PA_eta')}
            placeholder={translate('PA_select_eat_time')}
            mode="datetime"
            pattern={DISPLAY_TIME_V1}
            min={new Date(serverTime())}
            // Agencies need some time to answer.
            start={new Date(serverTime() + DAY)}
            date={store.eta}
            onDate={store.setEta}
          />
        </Spot>
      </Section>
      <Spot at="purposes">
        <Section padded required title={translate('PA_purpose_of_call')}>
          <PurposeTiles chosen={store.purposes} onPress={store.togglePurpose} />
        </Section>
      </Spot>
    </>
  )
})

const ContactPart = observer(function ContactPart({ store }: PartProps) {
  const { moreOrLess } = store
  return (
    <>
      <ContactBlock contact={store.contact} rows={moreOrLess ? LONG : SHORT} />
      <Section>
        {moreOrLess && (
          <>
            <FieldRow
              layout="above"
              frame="line"
              label={translate('PA_port_stay')}
              extra={formFor(store.portStay, translate('PA_Port_Of_Stay_Days'))}
              placeholder={translate('HM_tool_valuator_form_enter')}
              input={{ value: store.portStay, decimals: 0, maxLength: 2, onChangeText: store.setPortStay }}
            />
            <RemarksBox
              title={translate('lang_remarks')}
              placeholder={translate('BU_please_enter_remarks_here')}
              maxLength={500}
              value={store.remarks}
              onChangeText={store.setRemarks}
            />
          </>
        )}
        <FoldLink folds isOpen={moreOrLess} toggle={store.toggleShowMoreOrLess} />
      </Section>
    </>
  )
})

/** An owner asks agencies what one call of one vessel costs, or changes what was asked. */
export default observer(function PDARequestScreen({
  navigation,
  route: { params },
}: ScreenProps<PortCallParams | undefined>) {
  const rfqId = params?.rfqId
  const isNew = !rfqId
  // A new one waits on the phone.
  const store = useWritten(() => new PDARequestStore(params), { isKept: isNew, isNewest: isNew })
  const [terms] = useState(() => new TermsStore())
  useNothingLeft(store.isSettled)
  useEffect(() => {
    if (!isNew) return
    return reaction(
      () => store.draft,
      (draft) => store.isKept && void callDraft.save(draft),
    )
  }, [store, isNew])

  const jobs = {
    CARGO_OPERATIONS: <CargoOperationsSection store={store.cargo} />,
    BUNKERING_OPERATIONS: <BunkeringSection form={store.bunkering} />,
    HUSBANDRY: <HusbandrySection store={store.husbandry} />,
  }
  return (
    <RecordPage
      title={translate('PA_pda_request_form')}
      navigation={navigation}
      store={isNew ? undefined : store.call}
      check={store.check}
      terms={store.isSettled ? undefined : terms}
      foot={
        store.isSettled && rfqId ? (
          <BottomButtonBar
            title={translate('view')}
            onPress={() => navigation.navigate('SOOfferListScreen', { rfqId })}
          />
        ) : (
          <BottomButtonBar
            title={translate('PA_pda_form_submit')}
            disabled={!store.isValid}
            whyNot={store.check.passes}
            onPress={() => store.onSubmit(terms)}
          />
        )
      }
      sections={
        store.isSettled
          ? undefined
          : [
              { content: <CallPart store={store} canChoosePort={isNew && !params?.port} /> },
              ...purposes.map(
                ({ value, title }) =>
                  store.purposes.includes(value) && { title: translate(title), content: jobs[value] },
              ),
              { content: <ContactPart store={store} /> },
            ]
      }
    >
      {(call) => (
        <CallFacts call={call} end={<CallStatusTag status={call.status} waits={waitsFor(call)} />} />
      )}
    </RecordPage>
  )
})
