/*
 * Shows the open enquiries to a guest, narrowed by the shared enquiryFilter. The filter page hands
 * its draft to enquiryFilter.take, and the next request reads the new values from there. The
 * filter is emptied when this screen opens and again when it goes, so a choice lasts for one
 * visit.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { BottomButton } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { Pages } from '@/components/lists/Pages'
import { PagesList } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { useMarketList } from '@/kit/lists/useMarketList'
import { CargoApi } from '../api/CargoApi'
import { FindCargoItem } from '../market/FindCargoItem'
import type { CargoEnquiry } from '../records'
import { enquiryFilter } from './EnquiryFilterStore'

const openEnquiries = () =>
  new Pages<CargoEnquiry>(
    async ({ page }) => {
      // The filter is read at each request rather than when the list is made, so the same Pages
      // object serves every choice. A page asks for 10 rows.
      const asked = { ...enquiryFilter.getFilterData(), page: { pageNo: page, pageSize: 10 } }
      const answer = await CargoApi.getOpenEnquiryList(asked)
      return isDone(answer) ? { rows: answer.data?.content ?? [], total: answer.data?.total } : undefined
    },
    { idOf: ({ enquiryId }) => enquiryId },
  )

/** For guests who have a vessel: who makes an offer signs in first, and goes on with it. */
export default observer(function EnquiryManagementGuestScreen({ navigation }: ScreenProps) {
  // Runs once per visit. The reset comes before the list is made, so the first request can't carry
  // criteria left from elsewhere.
  const [pages] = useState(() => {
    enquiryFilter.resetFilter()
    return openEnquiries()
  })
  // The effect does nothing itself: it returns resetFilter, which React then calls as the cleanup
  // on unmounting.
  useEffect(() => enquiryFilter.resetFilter, [])
  // Gets the function and not its result, so the hook can read the current choice for itself.
  const view = useMarketList(pages, navigation, enquiryFilter.getFilterData)
  return (
    <>
      <HeaderBar
        title={translate('CH_Chartering')}
        navigation={navigation}
        rightIcon={images.icon.filter}
        rightLabel={translate('lang_filter')}
        onRightPress={() => navigation.navigate('EnquiryFilterScreen', { onResult: enquiryFilter.take })}
      />
      <PageContainer>
        <PagesList
          ref={view}
          pages={pages}
          contentContainerStyle={{ paddingBottom: AppDimens.space_small }}
          renderItem={(enquiry) => <FindCargoItem isNumbered item={enquiry} />}
        />
        <BottomButton
          title={translate('CH_post_vessel')}
          onPress={() => navigation.navigate('PostVesselScreen')}
        />
      </PageContainer>
    </>
  )
})
