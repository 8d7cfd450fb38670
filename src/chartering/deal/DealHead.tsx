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
import { CargoStatus, type CharterOffer } from '../records'
import type { Turn } from './turns'

const { STATUS_OPEN, STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED, STATUS_DELIVERED } = CargoStatus

const WAY: (string | undefined)[] = [STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED]

/** All that lies on the way of a deal; of one that has come to nothing, as far as it has gone. */
export function stepsOf({ offerStatus, preStatus, recapTime, liftSubTime }: Partial<CharterOffer>): Step[] {
  const isOver = isCancelledType(offerStatus)
  const status = isOver ? preStatus : offerStatus
  const reached = WAY.indexOf(status)
  const last = status === STATUS_DELIVERED ? 2 : Math.max(reached, 0)
  const way = [last || reached === 0 ? STATUS_ACCEPTED : STATUS_OPEN, STATUS_ON_SUB, STATUS_FIXED]
  const steps = way.map((one, index) => {
    const time = [undefined, recapTime, liftSubTime][index]
    return { title: getType(one), isReached: index <= last, note: time ? format(time) : undefined }
  })
  return isOver
    ? [...steps.slice(0, last + 1), { title: getType(offerStatus), isReached: true, mark: '×' }]
    : steps
}

/** How far a deal is, whose turn it is, and until when. */
export const DealHead = observer(function DealHead({ offer, turn }: { offer: CharterOffer; turn: Turn }) {
  // Who may change an offer need not.
  const isDue = turn.step && turn.step !== 'revise'
  return (
    <Section padded>
      <Steps steps={stepsOf(offer)} />
      <View style={styles.turn}>
        <Text style={isDue ? styles.own : textNormalGrey}>{turn.says}</Text>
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
