/*
 * Lets a logged-in user pick one of their own vessels before the sale form opens, so that the form
 * can start from it. The first page of the fleet is loaded before anything is shown, and its rows
 * decide between going straight to the form and opening a sheet with the list. Both ways end in
 * the same navigation, with the chosen vessel or with none.
 */
import { once } from '@/common/once'
import { BottomButton } from '@/components/buttons/BottomButton'
import { Pages } from '@/components/lists/Pages'
import { PagesList } from '@/components/lists/PagesList'
import { MySize } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import type { VesselToSell } from '@/core/api/vessels'
import { NavigationService } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { SNPApi } from '../SNPApi'
import { VesselRow } from './chooseVessel'
import { ownVessel } from './VesselChoice'

const PAGE = 10

const newFleet = () =>
  new Pages<VesselToSell>(
    async ({ page }) => {
      const answer = await SNPApi.getMyFleet({ page: { pageNo: page, pageSize: PAGE } })
      // An answer that is not done gives undefined, which keeps a failure apart from a good answer
      // without a fleet; the latter counts as a page of no rows.
      return isDone(answer) ? { rows: answer.data?.fleet ?? [] } : undefined
    },
    // Some servers answer their last page for all that follow.
    { idOf: ({ vesselId, vesselName, dwt, year }) => vesselId ?? [vesselName, dwt, year].join() },
  )

/** Offers the ships of the user's fleet. Who has none comes to the empty form at once. */
export const sellVessel = once(async () => {
  const fleet = newFleet()
  // Taken before the wait, as the check after it needs the key of the screen the user started
  // from.
  const page = NavigationService.getCurrentRoute()?.key
  if (currentUser.isLogin) await fleet.refresh()
  // Whoever has left meanwhile does not want it any more.
  if (NavigationService.getCurrentRoute()?.key !== page) return
  const sell = (selectedVessel?: VesselToSell) =>
    NavigationService.navigate('VesselSaleForm', selectedVessel && { selectedVessel })
  // Users who are not logged in end here too, because nothing was loaded for them.
  if (fleet.rows.length === 0) return sell()
  openSheet(
    (close) => {
      const choose = (vessel?: VesselToSell) => {
        close()
        sell(vessel)
      }
      return (
        <>
          <PagesList
            pages={fleet}
            renderItem={(vessel) => (
              <VesselRow
                vessel={ownVessel(vessel)}
                action={translate('SP_sell')}
                onPress={() => choose(vessel)}
              />
            )}
          />
          <BottomButton title={translate('SP_another_vessel')} onPress={() => choose()} />
        </>
      )
    },
    { title: translate('SP_title_my_vessels'), top: MySize(80) },
  )
})
