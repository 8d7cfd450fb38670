/*
 * Decides which entries the account page offers, and to whom. `MeScreen` calls both functions
 * while it renders and hands each list to `EntryRows`, which translates the titles and opens the
 * links. Entries are kept from guests in two ways: some are left out of the list, others are shown
 * and ask for a sign-in when pressed.
 */
import { NoCompanyInfo } from '@/account'
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { SNPTabArray } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { fundMenu, PAYMENT_TYPE } from '@/finance'

export interface MeEntry {
  /** Translation key. */
  title: string
  /**
   * Drawn as it is, in front of the title.
   */
  icon: PictureSource
  /**
   * The name of the route, followed by its parameters where it takes some.
   */
  link: RouteLink
  /** A guest signs in first. */
  isForUsers?: boolean
}

/**
 * A function and not a constant, so that each render asks for the current user and company.
 */
const hasCompany = () => currentUser.isLogin && !NoCompanyInfo()

/** What the user's company keeps for itself and for its visitors; nothing without a company. */
export function companyEntries(): MeEntry[] {
  if (!hasCompany()) return []
  const { mybiz, payment } = images
  return [
    {
      title: 'lang_HomePage',
      icon: mybiz.gongyingshangguanli,
      link: ['CompanyDetailsNew', { isSelf: true }],
    },
    {
      title: 'ME_mybusiness_account_AccountConfig_CompanyProfile_title',
      icon: mybiz.quotationManagement,
      link: ['CompanyProfileMenuScreen'],
    },
    {
      title: 'lang_cash_account',
      icon: payment.accountOverviewCreditOverview,
      link: ['CreditSystemScreen', { type: PAYMENT_TYPE.cashAccount }],
    },
    {
      title: 'business_ledras',
      icon: payment.bankDetails,
      link: ['Ledras', { Store: fundMenu }],
    },
  ]
}

/** In groups, as they stand on the page. */
export function ownEntries(): MeEntry[][] {
  const { me, mybiz, shipSupply } = images
  // These need no `isForUsers`, since they join the list only once someone is signed in.
  const ofUsers: MeEntry[] = [
    {
      title: 'snp_my_favorites',
      icon: me.me_favorite,
      link: ['SNPNavigator', { page: SNPTabArray.favoritesTabSNP }],
    },
    {
      title: 'ME_mybusiness_Security_Setting_title',
      icon: me.me_Security_Setting,
      link: ['SecuritySettingScreen'],
    },
  ]
  // Follows the company and not just the user, so a user without one does not see it.
  const ofCompanies: MeEntry = {
    title: 'ME_mybusiness_OpenPositionList_commonheader_title',
    icon: images.icon.port,
    link: ['OpenPositionListScreen'],
  }
  // The first group grows with the user: a guest sees two entries, a user without a company four,
  // one with a company five. The second is the same for everybody. Neither can be empty, and the
  // page relies on this when it takes the first title of a group as its key.
  return [
    [
      {
        title: 'ME_mybusiness_biz_MyFleet_title',
        icon: mybiz.fleetManagement,
        link: ['MyFleetScreen', { showAll: true }],
        isForUsers: true,
      },
      ...(hasCompany() ? [ofCompanies] : []),
      ...(currentUser.isLogin ? ofUsers : []),
      {
        title: 'ME_account_AccountConfig_MyReview_title',
        icon: me.my_review,
        link: ['ReviewScreen'],
        isForUsers: true,
      },
    ],
    [
      {
        title: 'ME_feed_back',
        icon: mybiz.messageFeedback,
        link: ['ComprehensiveFeedback', { bizType: 'me' }],
      },
      {
        title: 'ME_account_AboutConfig_AboutHarborly_title',
        icon: shipSupply.global_icon,
        link: ['GetToKnowUs'],
      },
      {
        title: 'ME_Terms_and_Agreements',
        icon: me.terms_and_agreements,
        link: ['TermsAndAgreements'],
      },
    ],
  ]
}
