import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Loaded } from '@/components/page/Loaded'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { CallStatusTag } from '../CallCard'
import { CallFacts } from '../CallFacts'
import { isOpen, ownersStep, waitsFor } from '../callStage'
import { isOwnCall } from '../isOwnCall'
import { NextStepBar } from '../jobs/NextStepBar'
import type { CallRecord, CallRow, OfferRecord } from '../records'
import { loadOffers } from './loadOffers'
import { OfferCard } from './OfferCard'
import { OfferTotals } from './OfferTotals'
import { ownerAction } from './ownerAction'

interface WayOnProps {
  call: CallRecord
  row?: CallRow
  renew(): unknown
}

/** Where a call goes on that does not wait for offers any more. */
const WayOn = observer(function WayOn({ call, row, renew }: WayOnProps) {
  if (!row) return null
  if (!isOwnCall(call)) return <NextStepBar job={row} />
  return row.quotationId ? <ActionBar actions={[ownerAction(row, renew)]} /> : null
})

/** An owner's call with what the agencies ask for it, to compare. */
export default observer(function SOOfferListScreen({ navigation, route }: ScreenProps<{ rfqId: string }>) {
  const { rfqId } = route.params
  const [page] = useState(() => new Loaded(loadOffers))
  useRefresh(() => page.load(rfqId), onOpen, onReturn(navigation), onSignIn)
  const call = page.data?.call
  const canEdit = call && isOpen(call) && isOwnCall(call)
  const open = ({ id: quotationId, status }: OfferRecord) =>
    NavigationService.open(ownersStep({ rfqId, quotationId, status }).link)
  return (
    <RecordPage
      title={translate('PA_PDA_list_header')}
      navigation={navigation}
      store={page}
      rightText={canEdit ? translate('lang_edit') : undefined}
      onRightPress={() => navigation.navigate('PDARequestScreen', { rfqId })}
      foot={({ call, row }) => <WayOn call={call} row={row} renew={page.reload} />}
    >
      {({ call, row, offers }) => {
        // Once one is accepted, the others are over.
        const shown = offers.filter(({ id }) => !row?.quotationId || id === row.quotationId)
        const quoted = shown.filter(({ quotationId }) => quotationId)
        const isCompared = quoted.length > 1
        return (
          <>
            <CallFacts call={call} end={<CallStatusTag status={call.status} waits={waitsFor(call)} />} />
            {isCompared && <OfferTotals call={call.details} offers={quoted} onOpen={open} />}
            {shown.map((offer) => (
              <OfferCard key={offer.id} offer={offer} isCompared={isCompared} onOpen={open} />
            ))}
          </>
        )
      }}
    </RecordPage>
  )
})
