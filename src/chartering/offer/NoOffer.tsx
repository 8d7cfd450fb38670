import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { CUSTOMER_CARE_EMAIL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { offerRows } from '../common/dealRows'
import { getType } from '../common/terms'
import { turnOf } from '../deal/turns'
import { CargoStatus, type CharterOffer } from '../records'
import type { Answering } from './MakeOffer'

/** What the last offer said, or why there can be none. */
export const NoOffer = observer(function NoOffer({
  offer,
  why = '',
}: {
  offer?: CharterOffer
  why?: string
}) {
  if (!offer)
    return (
      <Section padded>
        <Text style={textNormalGrey}>
          {[translate(why), why === 'mobile_not_allow_make_offer' && CUSTOMER_CARE_EMAIL]
            .filter(Boolean)
            .join(' ')}
        </Text>
      </Section>
    )
  return (
    <Section
      padded
      title={translate('CH_rfq_button_offerdetails')}
      end={<StatusTag text={getType(offer.offerStatus)} />}
    >
      <InfoRows rows={offerRows(offer)} />
    </Section>
  )
})

/** Where its owner goes on, if anywhere. */
export const WayOn = observer(function WayOn({ offer, standing }: Pick<Answering, 'offer' | 'standing'>) {
  if (offer) {
    const { link, button } = turnOf(offer, true)
    return <ActionBar actions={[{ title: button, onPress: () => NavigationService.open(link) }]} />
  }
  return (
    <ActionBar
      actions={[
        standing === CargoStatus.STATUS_NEW_OFFER && {
          title: translate('CH_OpenQuotationManagement'),
          onPress: () => NavigationService.navigate('QuotationManagementScreen'),
        },
      ]}
    />
  )
})
