/*
 * Shows one cargo of the market, found by its enquiryId. The screen makes a PostingStore with the
 * cargo calls and gives it to PostingPage, which loads the record, tells the poster from other
 * readers and picks the actions accordingly. What is special to a cargo is supplied from here: the
 * two sets of actions, the rule for the switch, and the body that Cargo draws from the loaded
 * record.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { CargoApi } from '../../api/CargoApi'
import { CharterTypeTag } from '../../common/CharterTypeTag'
import { chatAboutCargo } from '../../common/dealChat'
import { isTimeCharter, numberedRows } from '../../common/dealRows'
import { RouteLine } from '../../common/RouteLine'
import { getLoadDischargeRate } from '../../common/terms'
import type { CargoEnquiry } from '../../records'
import { CardTitle } from '../CardTitle'
import { cargoTitle } from '../marketTexts'
import { mayOffer, offerForCargo } from '../offerForCargo'
import { isOpenCargo, isOwnCargo } from '../posting'
import { isRecommended, RecommendedTag } from '../RecommendedTag'
import { PostingPage } from './PostingPage'
import { PostingStore } from './PostingStore'

export interface FindCargoDetailParams {
  enquiryId: string
  /** Opened from where the reader deals with it already. */
  hiddenMakeOffer?: boolean
}

/** A cargo on the market, and who has posted it. */
export default observer(function FindCargoDetailScreen({
  navigation,
  route,
}: ScreenProps<FindCargoDetailParams>) {
  // hiddenMakeOffer takes the chat away together with the offer, so other readers get an empty
  // list of actions. The poster's own action does not depend on it.
  const { enquiryId, hiddenMakeOffer } = route.params
  // Kept for the life of the screen, so a render loses neither the record nor a switch on its way;
  // an enquiryId that changes later would not reach it. The API functions are passed on their own
  // and must work without CargoApi as their this.
  const [store] = useState(
    () =>
      new PostingStore(enquiryId, {
        load: CargoApi.getCargoDetails,
        setAnonymous: CargoApi.updateCargoAnonymous,
      }),
  )
  // The switch needs both isOwnCargo and isOpenCargo: the poster of a cargo that is no longer open
  // keeps the offers button but cannot turn the switch.
  return (
    <PostingPage
      title={translate('CH_cargo_details')}
      navigation={navigation}
      store={store}
      isOwn={isOwnCargo}
      canHide={isOpenCargo}
      ownActions={() => [
        {
          title: translate('CH_offers_received'),
          onPress: () => navigation.navigate('CharteringShipownerOffersScreen', { enquiryId }),
        },
      ]}
      actions={(cargo) =>
        hiddenMakeOffer
          ? []
          : [
              {
                title: translate('lang_chat'),
                unread: cargo.chatUnread,
                weight: 1.3,
                onPress: () => chatAboutCargo(cargo),
              },
              mayOffer(cargo) && {
                title: translate('CH_make_offer'),
                weight: 2,
                // Where mayOffer says no, a falsy entry takes the place of this action, and the
                // chat is the one that remains.
                onPress: () => offerForCargo(cargo),
              },
            ]
      }
    >
      {(cargo) => <Cargo cargo={cargo} />}
    </PostingPage>
  )
})

const Cargo = observer(function Cargo({ cargo }: { cargo: CargoEnquiry }) {
  // A time charter shows the flag of its delivery port and no route. Any other cargo shows the
  // route between its two ports and no flag, as the route line names the places already.
  const isTC = isTimeCharter(cargo)
  // Each of these may be missing, and its part then disappears. The count is tested with a
  // ternary, because a 0 let through by && would be drawn as bare text outside a Text, which React
  // Native refuses. One of the two rates is enough for their common row.
  const { loadRate, dischargeRate, remark, browseCount } = cargo
  return (
    <Section padded>
      <View style={styles.content}>
        <View style={styles.head}>
          <CardTitle
            isWhole
            text={cargoTitle(cargo)}
            flag={isTC ? cargo.deliveryPort?.countryCode2d : undefined}
            tag={<CharterTypeTag isTC={isTC} />}
          />
          {browseCount ? (
            <View style={styles.views}>
              <Picture source={images.icon.eye} size={16} />
              <Text style={textSmallGrey}>{browseCount}</Text>
            </View>
          ) : null}
        </View>
        {isRecommended(cargo) && (
          <View style={styles.recommended}>
            <RecommendedTag />
            <Text style={textSmallGrey}>{translate('CH_cargo_details_MS_Recommend')}</Text>
          </View>
        )}
        {!isTC && <RouteLine from={cargo.loadingPort} to={cargo.dischargingPort} />}
        <View>
          <InfoRows
            rows={[
              ...numberedRows(cargo),
              Boolean(loadRate || dischargeRate) && {
                leftText: translate('CH_load_discharge_rate'),
                rightText: getLoadDischargeRate(cargo),
              },
              remark && { leftText: translate('lang_remarks'), rightText: remark },
            ]}
          />
        </View>
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  content: { gap: AppDimens.space_min },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_min,
  },
  recommended: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
  },
  views: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
})
