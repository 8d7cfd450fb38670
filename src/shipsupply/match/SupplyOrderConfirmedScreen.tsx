import { useEffect } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { SUPPLY_EMAIL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Contacts } from '@/kit/page/Contacts'
import { onBackKey } from '@/platform/backKey'
import { ConfirmedPage } from './ConfirmedPage'
import type { MatchParams } from './SupplyDetailsOfferScreen'

/** A match has been paid from the account. */
export default function SupplyOrderConfirmedScreen(props: ScreenProps<MatchParams>) {
  // The page that asked for the code lies below.
  useEffect(() => onBackKey(() => true), [])
  return (
    <ConfirmedPage {...props} isPaid text={translate('SS_payment_require_assistance')}>
      <Contacts address={SUPPLY_EMAIL} />
    </ConfirmedPage>
  )
}
