/*
 * Lets the user describe a vessel's position by vessel, day, port and kind of charter, and lists
 * the open cargoes that come back for it. One PositionSearch holds both the form and the result.
 * The rows call its setters, which search again by themselves, so the screen starts a search of
 * its own only on opening. A signed-in user can also put the vessel on the market with the
 * position shown.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { DateRow, PortRow } from '@/kit/form/rows'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReconnect, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { FoldLink } from '@/kit/record/FoldLink'
import { getShipType } from '../common/shipTypes'
import { whole } from '../common/terms'
import { FindCargoItem } from '../market/FindCargoItem'
import { NoOpenCargoPrompt } from '../market/NoOpenCargoPrompt'
import { openVesselPicker } from './openVesselPicker'
import { PositionSearch } from './PositionSearch'

/**
 * Missing parts are dropped before joining, so a vessel with imo 1234567 and no mmsi starts with
 * 'IMO 1234567' and goes on without a stray dot.
 */
const numbersOf = ({ imo, mmsi, shipType, dwt, volume }: NonNullable<PositionSearch['vessel']>) => {
  const size = dwt ?? volume
  return [
    imo && `IMO ${imo}`,
    mmsi && `MMSI ${mmsi}`,
    getShipType(shipType),
    size && `${translate('CH_DWT')} ${whole(size)}`,
  ]
    .filter(Boolean)
    .join(' · ')
}

/** The open cargoes that fit a vessel at a place and on a day. */
export default observer(function CharteringOpenCargoScreen({
  navigation,
  route,
}: ScreenProps<{ vesselType?: string } | undefined>) {
  // The initializer runs once per mount, so the form survives redraws, and a vesselType that
  // reaches the route later has no effect on it.
  const [search] = useState(() => new PositionSearch(route.params?.vesselType))
  const { vessel, cargoes, isKept } = search
  // Folding hides the date, port and charter rows, but their values live in the search and come
  // back unchanged.
  const [isFolded, fold] = useState(false)
  // This first search runs before a vessel is chosen, with just the vesselType of the route and
  // the default charter types.
  useRefresh(search.search, onOpen)
  // Reloading goes around search(), which would set isKept back to false. The note that the vessel
  // was added therefore stays when the user returns to the page.
  useRefresh(cargoes.reload, onReturn(navigation), onReconnect)

  const chooseVessel = async () => {
    // The current id goes along to the picker; leaving it without a choice changes nothing.
    const chosen = await openVesselPicker(vessel?.vesselId)
    // The vessel may bring its own date, port and charter type, which replace those in the form.
    // One with charteringType 'TC' clears the voyage box and ticks the time box, while one without
    // a type leaves both as they were.
    if (chosen) search.setVessel(chosen)
  }
  const { isLogin } = currentUser
  // Stands in for an empty list. A guest gets the prompt whatever the form holds. A signed-in user
  // gets it once vessel, date and port are all set; with a vessel and a date but no port, the hint
  // to enter a position shows instead.
  const none =
    search.isWhole || !isLogin ? (
      <NoOpenCargoPrompt isLogin={isLogin} onSignedIn={() => void cargoes.reload()} />
    ) : (
      <EmptyView
        icon={images.chartering.cargo_empty}
        title={translate('CH_input_vessel_position_to_match_cargos')}
      />
    )
  // The earliest day on offer comes from the server's time and not from the phone's clock. The
  // button that keeps the position needs a vessel and a signed-in user, but no date or port, since
  // keep() asks for those itself. An answer without openCargos counts as an empty list.
  return (
    <RecordPage title={translate('CH_find_cargo_title')} navigation={navigation} onRefresh={cargoes.reload}>
      <Section>
        <FieldRow
          layout="above"
          frame="line"
          label={translate('CH_my_vessel')}
          placeholder={translate('CH_please_choose_the_vessel_name')}
          flag={vessel?.vesselFlagCode2d}
          value={vessel?.vesselName}
          onPress={() => void chooseVessel()}
        />
        {vessel && <Text style={styles.numbers}>{numbersOf(vessel)}</Text>}
        {!isFolded && (
          <>
            <DateRow
              label={translate('CH_opendate')}
              placeholder={translate('CH_please_choose_the_open_date')}
              date={search.openDate}
              min={new Date(serverTime())}
              onDate={search.setOpenDate}
            />
            <PortRow
              label={translate('CH_Open_Port')}
              placeholder={translate('CH_ShoppingCartDelivery_Toast_message3_label')}
              port={search.port}
              onPort={search.setPort}
            />
            <View style={styles.types}>
              <Text style={styles.label}>{translate('CH_open_type')}</Text>
              <CheckBox
                checked={search.isVoyage}
                label={translate('CH_CHCVC')}
                onPress={search.toggleVoyage}
              />
              <CheckBox
                checked={search.isTime}
                label={translate('CH_timecharter')}
                onPress={search.toggleTime}
              />
            </View>
          </>
        )}
        <View style={styles.bar}>
          <FoldLink folds isOpen={!isFolded} toggle={() => fold(!isFolded)} />
          {vessel && isLogin && (
            <View style={styles.keep}>
              {isKept ? (
                <Text style={styles.kept}>{translate('CH_added_to_open_vessel_successful')}</Text>
              ) : (
                <TextButton
                  buttonText={translate('CH_update_to_my_open_vessel')}
                  fontSize={AppDimens.font_size_normal}
                  color={AppColors.baseColor}
                  onPress={() => void search.keep()}
                />
              )}
            </View>
          )}
        </View>
      </Section>
      <LoadState store={cargoes}>
        {({ openCargos = [] }) =>
          openCargos.length > 0 ? (
            <View style={styles.cards}>
              {openCargos.map((cargo) => (
                <FindCargoItem key={cargo.enquiryId} item={cargo} />
              ))}
            </View>
          ) : (
            none
          )
        }
      </LoadState>
    </RecordPage>
  )
})

/**
 * The label's full width fills the first line of the wrapping row, which pushes the two check
 * boxes below it.
 */
const styles = StyleSheet.create({
  numbers: {
    ...textSmallGrey,
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  types: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: AppDimens.margin,
    paddingHorizontal: AppDimens.margin,
  },
  label: { ...textSmallGrey, width: '100%', paddingTop: AppDimens.space_small },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: AppDimens.margin,
    paddingHorizontal: AppDimens.margin,
  },
  keep: { flexShrink: 1 },
  kept: { fontSize: AppDimens.font_size_normal, color: AppColors.green },
  // The cards bring the space of a list along.
  cards: { margin: -AppDimens.space_small },
})
