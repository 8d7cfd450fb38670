import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { TermsStore } from '@/account'
import { FieldRow } from '@/components/inputs/FieldRow'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { CharteringTabArray } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { DateRow, PortRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { HelpedBox } from '../common/HelpedBox'
import { staying } from '../common/staying'
import { TeamServiceBox } from '../common/TeamServiceBox'
import { getCargoStatusUnits, PostType } from '../common/units'
import { openVesselPicker } from './openVesselPicker'
import { VesselPosting } from './VesselPosting'

const CONTACT: ContactField[] = ['companyName', 'contactName', 'contactNo', 'contactEmail']

const visibilities = () =>
  getCargoStatusUnits(PostType.POST_VESSEL)
    .map(({ label }) => label)
    .join('\n')

/** An owner says where and when a vessel becomes free, and sees the cargoes that fit. */
export default observer(function PostVesselScreen({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const posting = useWritten(() => new VesselPosting())
  const [terms] = useState(() => new TermsStore())
  const { vessel, port, openDate } = posting

  const chooseVessel = async () => {
    const chosen = await openVesselPicker(vessel?.vesselId)
    if (chosen) posting.setVessel(chosen)
  }
  const submit = async () => {
    const isHere = staying()
    if (!(await posting.submit(terms))) return
    // Whoever has left meanwhile stays there.
    if (!isHere()) return
    // The way back does not lead into the form again.
    NavigationService.navigateSingle({
      routeName: 'CharteringNavigator',
      replacedRouteName: 'PostVesselScreen',
      params: { selectedTab: CharteringTabArray.foundTab, defaultVesselId: posting.vessel?.vesselId },
    })
  }
  return (
    <RecordPage
      title={translate('CH_post_vessel')}
      navigation={navigation}
      check={posting.check}
      terms={terms}
      foot={<BottomButtonBar title={translate('Submit')} onPress={submit} />}
    >
      <Section>
        <Spot at="vessel">
          <FieldRow
            layout="above"
            frame="line"
            required
            label={translate('lang_VesselName')}
            placeholder={translate('CH_Select')}
            flag={vessel?.vesselFlagCode2d}
            value={vessel?.vesselName}
            onPress={() => void chooseVessel()}
          />
        </Spot>
        <Spot at="openDate">
          <DateRow
            required
            label={translate('CH_opendate')}
            date={openDate}
            min={new Date(serverTime())}
            onDate={posting.setOpenDate}
          />
        </Spot>
        <Spot at="port">
          <PortRow required label={translate('CH_Open_Port')} port={port} onPort={posting.setPort} />
        </Spot>
      </Section>
      <Section>
        <HelpedBox
          checked={posting.isPrivate}
          label={translate('CH_post_vessel_private')}
          help={visibilities()}
          onPress={posting.togglePrivate}
        />
        <HelpedBox
          checked={posting.isAnonymous}
          label={translate('CH_post_anonymous')}
          help={translate('CH_Anonymous_Question')}
          onPress={posting.toggleAnonymous}
        />
        <TeamServiceBox value={posting.businessType} onChange={posting.setBusinessType} />
      </Section>
      <ContactBlock contact={posting.contact} rows={CONTACT} required={currentUser.isLogin ? [] : CONTACT} />
    </RecordPage>
  )
})
