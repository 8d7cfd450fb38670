import { runInAction } from 'mobx'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { BunkerTabArray, BunkerTabbar } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { backToOrders } from '@/kit/sending/sent'
import { BunkerApi } from '../BunkerApi'
import type { SentReply } from '../BunkerEnquiryApi'
import { findSentByGuest } from '../guestEnquiries'
import { buyOrders } from '../orders/OrdersStore'

/** Opens the offers for an enquiry that was just sent, or else the list in which it stands. */
async function openOffers(navigation: ScreenNavigation, { id, rfqNo }: Partial<SentReply> = {}) {
  buyOrders.show('O')
  if (backToOrders(navigation)) return
  const ofUser = async () => {
    const sent = id ? (await BunkerApi.getOrderDetail(id)).data : undefined
    return sent && { ...sent, id: sent.rfqId }
  }
  const item = await (currentUser.isLogin ? ofUser() : findSentByGuest(rfqNo))
  if (!navigation.isFocused()) return
  runInAction(() => {
    BunkerTabbar.selectedTab = BunkerTabArray.buyTabBunker
  })
  NavigationService.pushRoutesFromTop([
    'BunkerNavigator',
    ...(item ? [{ routeName: 'SupplierOffersScreen' as const, params: { item, status: 'open' } }] : []),
  ])
}

export const sentPage = (sent?: SentReply): SuccessParams => ({
  title: translate('lang_sent_successfully'),
  subtitle: translate('BU_sent_to_supplier_successfully'),
  buttonText: translate('BU_view_my_enquiry'),
  showBuType: Role.Bunkering,
  biType: 'bunkerEnquiry',
  showLeft: true,
  onButtonPress: (navigation) => openOffers(navigation, sent),
})
