import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'

export interface Step {
  title: string
  /** Under the title, such as when it was reached. */
  note?: string
  isReached?: boolean
  /** In place of its number, such as a tick. */
  mark?: ReactNode
  /** What comes here is still open: the way to it is dashed. */
  isOpen?: boolean
}

/** How far a deal has come. */
export const Steps = ({ steps }: { steps: readonly Step[] }) => (
  <View style={styles.steps}>
    {steps.map(({ title, note, isReached, isOpen, mark = isOpen && '?' }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
      <View key={index} style={styles.step}>
        {index > 0 && (
          <View style={[styles.line, isReached && styles.reachedLine, isOpen && styles.dashed]} />
        )}
        <View style={[styles.badge, isReached && styles.reached]}>
          {mark && typeof mark !== 'string' ? (
            mark
          ) : (
            <Text maxFontSizeMultiplier={1.3} style={styles.number}>
              {mark || index + 1}
            </Text>
          )}
        </View>
        <Text
          numberOfLines={3}
          maxFontSizeMultiplier={1.3}
          style={[styles.title, isReached && styles.reachedTitle]}
        >
          {title}
        </Text>
        {note ? (
          <Text maxFontSizeMultiplier={1.3} style={styles.note}>
            {note}
          </Text>
        ) : null}
      </View>
    ))}
  </View>
)

const ORDER_STEPS = ['Cart', 'Payment Method', 'Delivery', 'Done']

export interface HorizentalStepsProps {
  /** The step reached, from 0. */
  current?: number
  /** Keys of texts; those of an order when not given. */
  titles?: readonly string[]
  /** The place of a step that stands for all that is still to come. */
  moreStepAfter?: number
}

/** `Steps` under the name and properties by which the businesses know it. */
export const HorizentalSteps = observer(function HorizentalSteps({
  current = 0,
  titles = ORDER_STEPS,
  moreStepAfter = 100,
}: HorizentalStepsProps) {
  const open = Math.max(moreStepAfter, current + 1)
  const steps = titles.slice(0, open + 1).map((title, index) => ({
    title: translate(index === open ? (titles.at(-1) ?? title) : title),
    isReached: index <= current,
    isOpen: index === open,
  }))
  return <Steps steps={steps} />
})

const SIZE = 24

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', paddingVertical: AppDimens.space_4, backgroundColor: AppColors.white },
  step: { flex: 1, alignItems: 'center', gap: AppDimens.space_4, paddingHorizontal: AppDimens.space_2 },
  // From the badge before to this one.
  line: {
    position: 'absolute',
    top: SIZE / 2 - 1,
    left: '-50%',
    right: '50%',
    marginHorizontal: SIZE / 2 + 4,
    borderTopWidth: 2,
    borderColor: AppColors.lightGrey8,
  },
  reachedLine: { borderColor: AppColors.baseColor },
  dashed: { borderStyle: 'dashed' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: AppColors.grey8,
  },
  reached: { backgroundColor: AppColors.baseColor },
  number: {
    fontSize: AppDimens.font_size_small,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
  title: { ...textSmallGrey, textAlign: 'center' },
  reachedTitle: { color: AppColors.baseColor, fontWeight: AppDimens.weight_600 },
  note: { ...textSmallGrey, fontSize: AppDimens.font_size_min, textAlign: 'center' },
})
