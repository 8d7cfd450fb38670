/*
 * Draws the inputs that an owner fills in before accepting an estimate or confirming a final
 * account. Neither form keeps state: both read the OwnerAccount store and hand its setters to the
 * inputs, so what is typed is already where the store checks it and sends it from.
 */
import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { SelectRow } from '@/components/named/SelectRow'
import { NavigationService } from '@/core/navigation/NavigationService'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { BunkerParties } from '../ask/BunkeringSection'
import type { OwnerAccount } from './OwnerAccount'

/**
 * The company name is left out here because the store asks for it only while the account is still
 * offered.
 */
const CONTACT: ContactField[] = ['contactName', 'contactEmail', 'contactNo']
const WITH_COMPANY: ContactField[] = ['companyName', ...CONTACT]

/** What an owner says when taking an estimate. */
export const AcceptanceForm = observer(function AcceptanceForm({ store }: { store: OwnerAccount }) {
  // The setters can be passed bare because the store binds its methods. The stay is typed in days
  // with one decimal, and the store turns it into hours: 2.5 becomes 60.
  return (
    <>
      <Section>
        <SelectRow
          layout="above"
          label={translate('lang_VesselName')}
          text={store.vessel?.vesselName}
          onPress={() =>
            NavigationService.navigate('MapVesselListScreen', {
              onVesselSelect: store.setVessel,
              selectedVessel: store.vessel,
            })
          }
        />
        <Spot at="portStay">
          <FieldRow
            required
            layout="above"
            frame="line"
            label={translate('PA_port_stay')}
            extra={formFor(store.portStay, translate('PA_Port_Of_Stay_Days'))}
            placeholder={translate('HM_tool_valuator_form_enter')}
            input={{ value: store.portStay, decimals: 1, maxLength: 4, onChangeText: store.setPortStay }}
          />
        </Spot>
        {store.hasBunkers && <BunkerParties required form={store.bunkering} />}
      </Section>
      <ContactBlock contact={store.contact} rows={WITH_COMPANY} required={WITH_COMPANY} />
    </>
  )
})

/** The same for a final account. */
export const CompletionForm = observer(function CompletionForm({ store }: { store: OwnerAccount }) {
  // These remarks also serve as the draft for the chat when a revision is asked for, and the store
  // then empties them.
  return (
    <>
      <ContactBlock contact={store.contact} rows={CONTACT} required={CONTACT} />
      <Section>
        <RemarksBox title={translate('lang_remarks')} value={store.remarks} onChangeText={store.setRemarks} />
      </Section>
    </>
  )
})
