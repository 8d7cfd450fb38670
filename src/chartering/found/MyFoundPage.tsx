import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { VesselType } from '@/common/VesselTypes'
import { Spinner } from '@/components/display/Spinner'
import { Tabs } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import { AnalyticsModuleName, logTapButtonEvent } from '@/core/analytics/analytics'
import type { FleetVesselRow } from '@/core/api/vessels'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { KeptPages, useIsShown } from '@/kit/lists/KeptPages'
import { onEvent, onReconnect, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { ON_ADD_OR_UPDATE_VESSEL_SUCCESS, openPositionForm } from '@/vessels'
import { CharteringMePageType, CharteringMeStore } from '../common/CharteringMeStore'
import { isTimeCharter, laycanOf } from '../common/dealRows'
import { POST_CARGO_SUCCESS } from '../common/events'
import { RouteLine } from '../common/RouteLine'
import { wantedShip } from '../common/shipTypes'
import { addVessel } from '../fleet/addVessel'
import { FindCargoItem } from '../market/FindCargoItem'
import type { CargoEnquiry } from '../records'
import { FoundMatches, type FoundSide } from './FoundMatches'
import { FoundVesselCard } from './FoundVesselCard'
import { MatchesPage } from './MatchesPage'
import { OwnStrip } from './OwnStrip'
import { openOwnList } from './openOwnList'
import { SmartMatching } from './SmartMatching'

const tapped = (buttonName: string, itemId?: string) =>
  void logTapButtonEvent({
    buttonName,
    itemId,
    screenClass: 'MyFound',
    moduleName: AnalyticsModuleName.CHARTERING,
  })

interface SideProps {
  found: FoundMatches
  navigation: ScreenNavigation
}

const vesselName = ({ vesselName }: FleetVesselRow) => vesselName || EMPTY_PLACEHOLDER

/** By what it is matched: off the market, where nothing is said of the days to come, by where it sails. */
function position({ availability, openPortName, openDate = 0, destinationPort, eta }: FleetVesselRow) {
  const isSailing = availability !== 1 && openDate <= serverTime()
  const [port, day] = isSailing ? [destinationPort, eta] : [openPortName, openDate]
  return [port, day && format(day)].filter(Boolean).join(' · ')
}

/** For an owner: the cargoes that fit each own vessel. */
const VesselSide = observer(function VesselSide({ found: { vessels }, navigation }: SideProps) {
  const title = translate('CH_title_my_vessels')
  const showAll = () =>
    openOwnList({
      title,
      listings: vessels,
      textOf: vesselName,
      noteOf: position,
      manage: {
        title: translate('ME_mybusiness_biz_fleet_management'),
        onPress: () => navigation.navigate('MyFleetScreen', { showAll: true }),
      },
    })
  return (
    <MatchesPage
      listings={vessels}
      heading={translate('CH_match_cargo')}
      strip={
        <OwnStrip
          listings={vessels}
          onMore={showAll}
          draw={(vessel, isChosen) => (
            <>
              <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosen]}>
                {vesselName(vessel)}
              </Text>
              <Text numberOfLines={1} style={textSmallGrey}>
                {position(vessel)}
              </Text>
            </>
          )}
        />
      }
      renderMatch={(cargo) => <FindCargoItem isNumbered item={cargo} vesselId={vessels.chosenId} />}
      nothingOwn={{
        icon: images.chartering.cargo_empty,
        title: translate('CH_cargo_login_no_vessel'),
        action: translate('CH_post_vessel'),
        onAction: () => {
          tapped('Update Open Position')
          void addVessel()
        },
      }}
      nothingMatches={{
        icon: images.chartering.cargo_empty,
        title: translate('CH_cargo_login_no_vessel'),
        action: translate('CH_update_open_positions'),
        onAction: () => {
          if (!vessels.chosen) return
          tapped('Update Open Position', vessels.chosenId)
          openPositionForm(vessels.chosen)
        },
      }}
    />
  )
})

function cargoName(cargo: CargoEnquiry) {
  const [label, name] = isTimeCharter(cargo)
    ? ['CH_ship_type', wantedShip(cargo)]
    : ['CH_addcargo_details_cargoname', cargo.cargoName]
  return labelled(translate(label), name || EMPTY_PLACEHOLDER)
}

/** For a charterer: the vessels that could carry each own cargo. */
const CargoSide = observer(function CargoSide({ found, navigation }: SideProps) {
  const { cargoes } = found
  const title = translate('CH_mycargo_title')
  const showAll = () =>
    openOwnList({
      title,
      listings: cargoes,
      textOf: cargoName,
      noteOf: ({ enquiryNo, ...cargo }) => `${enquiryNo} · ${laycanOf(cargo)}`,
      manage: {
        title: translate('CH_mycargo_title'),
        onPress: () => CharteringMeStore.goToCharteringMePage(CharteringMePageType.My_Cargo),
      },
    })
  return (
    <MatchesPage
      listings={cargoes}
      heading={translate('CH_match_vessel')}
      strip={
        <OwnStrip
          listings={cargoes}
          onMore={showAll}
          draw={(cargo, isChosen) => (
            <>
              <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosen]}>
                {cargoName(cargo)}
              </Text>
              {isTimeCharter(cargo) ? (
                <RouteLine from={cargo.deliveryPort} />
              ) : (
                <RouteLine from={cargo.loadingPort} to={cargo.dischargingPort ?? {}} />
              )}
              <Text style={textSmallGrey}>{labelled(translate('CH_Laycan'), laycanOf(cargo))}</Text>
            </>
          )}
        />
      }
      renderMatch={(vessel) => <FoundVesselCard vessel={vessel} onInvite={() => found.invite(vessel)} />}
      nothingOwn={{
        icon: images.chartering.chartering_empty,
        title: translate('CH_no_cargo_new'),
        action: translate('CH_post_cargo'),
        onAction: () => {
          tapped('Post My Cargo Now')
          navigation.navigate('MatchedVesselsScreen', { vesselType: VesselType.DRY_BULK })
        },
      }}
      nothingMatches={{ icon: images.chartering.chartering_empty, title: translate('CH_no_vessels_new') }}
    />
  )
})

const SIDES: FoundSide[] = ['vessels', 'cargoes']

interface MyFoundPageProps {
  navigation: ScreenNavigation
  /** Whose cargoes the user has come for. */
  defaultVesselId?: string
}

/** What the market has for the user's own vessels and cargoes. */
export default observer(function MyFoundPage({ navigation, defaultVesselId }: MyFoundPageProps) {
  const [found] = useState(() => new FoundMatches())
  const isShown = useIsShown()
  useEffect(() => {
    if (isShown) void found.load()
  }, [found, isShown])
  useEffect(() => {
    if (!defaultVesselId) return
    void found.showVessel(defaultVesselId)
    // Coming for the same vessel again counts too.
    navigation.setParams({ defaultVesselId: undefined })
  }, [found, navigation, defaultVesselId])
  useRefresh(found.load, onReturn(navigation), onReconnect, onSignIn)
  useRefresh(found.load, onEvent(ON_ADD_OR_UPDATE_VESSEL_SUCCESS), onEvent(POST_CARGO_SUCCESS))

  const { isReady, isEmpty, side } = found
  const pages = [
    <VesselSide key="vessels" found={found} navigation={navigation} />,
    <CargoSide key="cargoes" found={found} navigation={navigation} />,
  ]
  return (
    <>
      <HeaderBar
        title={translate('CH_smart_matching')}
        navigation={navigation}
        rightIcon={images.icon.search}
        rightLabel={translate('CH_input_vessel_position_to_match_cargos')}
        onRightPress={() => navigation.navigate('CharteringOpenCargoScreen')}
      />
      {isReady && isEmpty ? (
        <SmartMatching navigation={navigation} />
      ) : (
        <PageContainer>
          <Tabs
            look="stacked"
            labels={[translate('CH_title_my_vessels'), translate('CH_mycargo_title')]}
            selected={SIDES.indexOf(side)}
            onSelect={(index) => found.show(SIDES[index] ?? 'vessels')}
          />
          {isReady ? (
            <KeptPages count={2} selected={SIDES.indexOf(side)} render={(index) => pages[index]} />
          ) : (
            <View style={styles.waiting}>
              <Spinner />
            </View>
          )}
        </PageContainer>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  waiting: { flex: 1, justifyContent: 'center' },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  chosen: { color: AppColors.baseColor },
})
