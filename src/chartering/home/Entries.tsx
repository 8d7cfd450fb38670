import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import { BadgeIcon } from '@/components/media/BadgeIcon'
import { NavigationService } from '@/core/navigation/NavigationService'
import { BusinessType } from '@/core/roles/roles'
import { CharteringTabArray, CharteringTabbar } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { CharteringMePageType, CharteringMeStore } from '../common/CharteringMeStore'
import { chooseContact } from '../found/chooseContact'
import { charteringNews } from './charteringNews'

interface Entry {
  /** Key. */
  title: string
  icon: PictureSource
  open(): unknown
  /** How much is new there. */
  news?: () => number
}

const { chartering, mybiz, me } = images
const { navigate } = NavigationService

const showTab = (tab: string) =>
  runInAction(() => {
    CharteringTabbar.selectedTab = tab
  })

function showMine(page: number) {
  CharteringMeStore.setSelectedIndex(page)
  showTab(CharteringTabArray.meTab)
}

const MARKET: Entry[] = [
  { title: 'CH_find_cargo', icon: chartering.post_cargo_tab1, open: () => navigate('FindCargo') },
  { title: 'CH_find_vessel_title', icon: chartering.home_vessel_drybulk, open: () => navigate('FindVessel') },
  { title: 'lang_My_Fleet', icon: chartering.my_fleet, open: () => navigate('MyFleetScreen') },
  {
    title: 'CH_Yacht_details_navigation_title',
    icon: chartering.yacht,
    open: () => navigate('YachtCharteringScreen'),
  },
]

const myCargoes: Entry = {
  title: 'CH_mycargo_title',
  icon: me.buy_order,
  open: () => showMine(CharteringMePageType.My_Cargo),
  news: () => charteringNews.cargoes,
}
const postCargo: Entry = {
  title: 'CH_post_cargo',
  icon: images.icon.icon_add_blue,
  open: () => navigate('MatchedVesselsScreen', { vesselType: '' }),
}

const match: Entry = {
  title: 'CH_match',
  icon: chartering.tab_match_selected,
  open: () => showTab(CharteringTabArray.foundTab),
}

const OWNERS: Entry[] = [
  {
    title: 'CH_my_order',
    icon: me.sell_order,
    open: () => showMine(CharteringMePageType.My_Order),
    news: () => charteringNews.orders,
  },
  myCargoes,
  {
    title: 'CH_enquiries',
    icon: mybiz.enquiryManagement,
    open: () => navigate('EnquiryManagementScreen'),
  },
  {
    title: 'lang_Quotation',
    icon: mybiz.quotationManagement,
    open: () => navigate('QuotationManagementScreen'),
  },
]

const CHARTERERS: Entry[] = [
  myCargoes,
  postCargo,
  match,
  { title: 'lang_contactus', icon: images.icon.icon_information_chat, open: chooseContact },
]

const GUESTS: Entry[] = [
  match,
  myCargoes,
  postCargo,
  { title: 'CH_post_vessel', icon: images.icon.icon_add_blue, open: () => navigate('PostVesselScreen') },
]

const ownEntries = () => {
  if (!currentUser.isLogin) return GUESTS
  return currentUser.userInformation.bizType === BusinessType.ShipOwner.code ? OWNERS : CHARTERERS
}

/** The ways into the market, and below them those to what the user has there. */
export const Entries = observer(function Entries() {
  return (
    <View style={styles.card}>
      {[MARKET, ownEntries()].map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: there are always two
        <View key={index} style={styles.row}>
          {row.map(({ title, icon, open, news }) => (
            <Touchable key={title} style={styles.entry} onPress={() => void open()}>
              <BadgeIcon icon={icon} iconStyle={styles.icon} badgeValue={news?.()} style={styles.picture} />
              <Text numberOfLines={2} style={styles.title}>
                {translate(title)}
              </Text>
            </Touchable>
          ))}
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    gap: AppDimens.space_small,
    margin: AppDimens.space_small,
    marginBottom: 0,
    paddingVertical: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  row: { flexDirection: 'row' },
  entry: { flex: 1, alignItems: 'center', gap: AppDimens.space_6, paddingHorizontal: AppDimens.space_2 },
  icon: { width: 28, height: 28 },
  picture: { alignSelf: 'center' },
  title: { ...textSmallBlack, textAlign: 'center' },
})
