/*
 * Collects the port, the purposes and the agencies for a port call and hands them to
 * PDARequestScreen as parameters. One CallChoice holds the answers for as long as the screen is
 * mounted; the port row, the tiles and the agency section work on it, and its lack decides whether
 * the button can be used. Route parameters fill the same choice from outside, so a purpose found
 * by search and one tapped here end up in one list.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BannerStore, BannerStoreType } from '@/components/banners/BannerStore'
import { BannerView } from '@/components/banners/BannerView'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { PopularPortTypeBunker } from '@/components/select/ports'
import { fillPort } from '@/core/api/ports'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { PortRow } from '@/kit/form/rows'
import { SupplierPickSection } from '@/kit/form/SupplierPickSection'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onEvent, onOpen, useRefresh } from '@/kit/page/useRefresh'
import type { PortAgencyParams } from '../routes'
import { CallChoice } from './CallChoice'
import { PurposeTiles } from './PurposeTiles'

const HINT = 'PA_the_authorized_service_provider_is_recommended'
/** Begins a port call: where, what for, and which agencies are asked what it costs. */
export default observer(function PortAgencyHomeScreen({ navigation }: { navigation: ScreenNavigation }) {
  const { params } = useRoute<RouteProp<Record<string, PortAgencyParams | undefined>>>()
  // The function makes one choice per mounted screen. A choice built in the body itself would be
  // new at each render and lose the answers.
  const [choice] = useState(() => new CallChoice())
  const [banners] = useState(() => new BannerStore(Role.PortAgency, BannerStoreType.PA))
  // Fetched on opening and again after a change of language, which banners already on the page
  // would not follow by themselves.
  useRefresh(banners.getBannersCarousel, onOpen, onEvent(LANGUAGE_CHANGE))
  // The search of the home screen finds purposes, and pages about ports lead here.
  useEffect(() => {
    // This ticks and does not toggle, because arriving twice with the same purpose must not take
    // it off again. Purposes chosen before stay, so the new one is added to them.
    if (params?.purpose) choice.tick(params.purpose)
    // A port from the route replaces the chosen one, since a call has a single port. The effect
    // runs again only for new parameters, so a port picked by hand afterwards survives other
    // renders.
    if (params?.portInfo) choice.setPort(fillPort(params.portInfo))
  }, [params, choice])
  const { port, purposes, agencies, lack } = choice
  // The first hint changes with asksNobody, the second stands in both cases. The texts serve as
  // React keys below, so they have to differ from each other.
  const hints = [
    agencies.asksNobody ? 'PA_all_agencies_are_asked' : HINT,
    'PA_please_click_to_request_for_pda',
  ]
  // The button is disabled exactly while something is lacking, and whyNot then names it. With
  // neither port nor purpose chosen, the message is about the port, as lack looks there first. The
  // agency section gets an undefined portId until a port is set.
  return (
    <RecordPage
      title={translate('PA_Port_Agency')}
      navigation={navigation}
      foot={
        <BottomButtonBar
          title={translate('PA_request_for_pda')}
          disabled={lack !== undefined}
          whyNot={() => lack && Toast.info(lack.message)}
          onPress={() => navigation.navigate('PDARequestScreen', choice.params)}
        />
      }
    >
      <BannerView hideTitle source={banners.bannersCarousel} onPress={openBanner} />
      <Section>
        <PortRow
          popular={PopularPortTypeBunker}
          required
          frame="none"
          label={translate('PA_Port_Of_Call')}
          port={port}
          onPort={choice.setPort}
        />
      </Section>
      <Section padded required title={translate('PA_purpose_of_call')}>
        <PurposeTiles chosen={purposes} onPress={choice.toggle} />
      </Section>
      <SupplierPickSection
        formStore={agencies}
        portId={port?.portId}
        headerTitle={translate('PA_select_agencies')}
        footerComponent={
          <View style={styles.hints}>
            {hints.map((hint) => (
              <Text key={hint} style={textSmallGrey}>{`•  ${translate(hint)}`}</Text>
            ))}
          </View>
        }
      />
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  hints: { gap: AppDimens.space_4, paddingHorizontal: AppDimens.space_min },
})
