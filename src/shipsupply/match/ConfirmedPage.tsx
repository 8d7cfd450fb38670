import type { ReactNode } from 'react'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { IN_PROGRESS } from './MatchLists'
import { openMatches } from './openMatches'
import type { MatchParams } from './SupplyDetailsOfferScreen'

interface ConfirmedPageProps extends ScreenProps<MatchParams> {
  text: string
  /** No way back leads into the payment again. */
  isPaid?: boolean
  children: ReactNode
}

const openOrders = () => openMatches({ tab: IN_PROGRESS })

/** The order of a match stands, and goes on as its payment does. */
export function ConfirmedPage({ text, isPaid, children, route, ...props }: ConfirmedPageProps) {
  const params = {
    header: translate('SS_OrderConfirmed_title'),
    title: translate('SS_OrderConfirmed_title'),
    subtitle: text,
    renderMore: () => children,
    buttonText: translate('lang_OK'),
    onButtonPress: openOrders,
    showLeft: true,
    onLeftPress: isPaid ? openOrders : undefined,
  }
  return <SendingEnquirySuccessScreen {...props} route={{ ...route, params }} />
}
