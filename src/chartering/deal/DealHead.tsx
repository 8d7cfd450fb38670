import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { format, longFormatUTC } from '@/common/dates'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type Step, Steps } from '@/kit/record/Steps'
import { getType, isCancelledType } from '../common/terms'
import { CargoStatus, type CharterOffer, type StatusNode } from '../records'
import type { Turn } from './turns'

const { STATUS_OPEN, STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED } = CargoStatus

const AHEAD = [STATUS_ON_SUB, STATUS_FIXED].map((status) => ({ status, active: false, title: '' }))

/** A deal that has only begun still has the rest before it. */
function nodesOf({ statusNodes = [] }: Pick<CharterOffer, 'statusNodes'>): StatusNode[] {
  const [first, second] = statusNodes
  const hasBegun =
    first && !second && [STATUS_OPEN, STATUS_ACCEPTED].some((status) => status === first.status)
  return hasBegun ? [first, ...AHEAD] : statusNodes
}

export const stepsOf = (offer: Pick<CharterOffer, 'statusNodes'>): Step[] =>
  nodesOf(offer).map(({ status, active, triggeringTime }) => ({
    title: getType(status),
    note: active && triggeringTime ? format(triggeringTime) : undefined,
    isReached: active,
    mark: isCancelledType(status) && '×',
  }))

/** How far a deal is, whose turn it is, and until when. */
export const DealHead = observer(function DealHead({ offer, turn }: { offer: CharterOffer; turn: Turn }) {
  const steps = stepsOf(offer)
  // Who may change an offer need not.
  const isDue = turn.step && turn.step !== 'revise'
  return (
    <Section padded>
      {steps.length > 0 && <Steps steps={steps} />}
      <View style={styles.turn}>
        <Text style={isDue ? styles.own : textNormalGrey}>{translate(turn.says)}</Text>
        {turn.until && (
          <Text style={styles.until}>
            {`${translate('lang_Valid_Till')} (GMT): ${longFormatUTC(turn.until)}`}
          </Text>
        )}
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  turn: { gap: AppDimens.space_4, marginTop: AppDimens.space_min },
  own: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  until: { fontSize: AppDimens.font_size_small, color: AppColors.red },
})
