/*
 * Puts the port agency business behind a bar of tabs and decides which of them are there and which
 * one opens. The role of the user and the route parameters both count: agencies get a tab for
 * their jobs, and parameters can select a tab directly. The selection lives in PortAgencyTabbar,
 * outside this component, so it can outlast the screen.
 */
import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { lazy, useLayoutEffect } from 'react'
import { patiently } from '@/common/patiently'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role, RoleType, roleTypeInLine } from '@/core/roles/roles'
import { PortAgencyTabArray, PortAgencyTabbar } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { LineTabs } from '@/kit/page/LineTabs'
import type { PortAgencyParams } from '../routes'
import PortAgencyHomeScreen from './PortAgencyHomeScreen'

const home = {
  id: PortAgencyTabArray.homeTabPortAgency,
  title: 'lang_home',
  icon: images.homeEntryPoint[3],
  screen: PortAgencyHomeScreen,
}

/**
 * Loaded when it is first rendered, as the jobs are, while the home screen comes along with the
 * navigator.
 */
const calls = {
  id: PortAgencyTabArray.soTabPortAgency,
  title: 'lang_Buy_Orders',
  icon: images.me.buy_order,
  screen: lazy(patiently(() => import('../calls/CallList'))),
}

const jobs = {
  id: PortAgencyTabArray.paTabPortAgency,
  title: 'lang_Sell_Orders',
  icon: images.me.sell_order,
  screen: lazy(patiently(() => import('../jobs/JobList'))),
}

const forOwners = [home, calls]
const forAgencies = [home, calls, jobs]

/** The port agency business: an owner asks for a port call and follows it, an agency finds its jobs. */
export default observer(function PortAgencyNavigator({
  navigation,
  route: { params },
}: ScreenProps<PortAgencyParams | undefined>) {
  const isAgency = roleTypeInLine(currentUser.userInformation, Role.PortAgency) === RoleType.Seller
  // A layout effect runs before the screen is painted, so the tab selected earlier does not flash
  // up first.
  useLayoutEffect(() => {
    // A purpose or a port without a selectedTab means home, because that screen is the one to fill
    // them in. This holds even if the bar was left on the jobs.
    const asked = params?.selectedTab ?? ((params?.purpose || params?.portInfo) && home.id)
    runInAction(() => {
      // Agencies come for their jobs.
      PortAgencyTabbar.selectedTab = asked ?? PortAgencyTabbar.selectedTab ?? (isAgency ? jobs : home).id
    })
  }, [params, isAgency])
  // An owner who has just answered as an agency sees what came of it.
  const hasJobs = isAgency || params?.selectedTab === jobs.id
  // The jobs are listed for the parameters as well as for the role, since a selected tab has to be
  // among those in the bar.
  return <LineTabs tabs={hasJobs ? forAgencies : forOwners} bar={PortAgencyTabbar} navigation={navigation} />
})
