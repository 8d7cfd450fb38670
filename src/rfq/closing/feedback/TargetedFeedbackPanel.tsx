/*
 * Asks whether the user is content, and takes a remark once that is answered. The panel makes its
 * own `TargetedFeedback` and draws from it: the two choices at first, then the box and the button
 * as soon as `isSatisfied` is set. Closing it and sending with success both end in the store's
 * `close`, which hides the panel and calls `onClose`.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { type FeedbackSubject, TargetedFeedback } from './TargetedFeedback'

/**
 * Shown in this order. The `label` is also the React key, so no two may be the same.
 */
const CHOICES = [
  { isSatisfied: false, icon: images.me.bad, label: 'ME_Dissatisfied' },
  { isSatisfied: true, icon: images.me.good, label: 'ME_Satisfaction' },
]

interface Props extends FeedbackSubject {
  /** It was sent, or is not wanted. */
  onClose?: () => void
}

/** Asks how it was. It stands on the page that says that a request was sent, and on one of its own. */
export const TargetedFeedbackPanel = observer(function TargetedFeedbackPanel({ onClose, ...subject }: Props) {
  // Made at the first render only: a later `bizNo`, `bizType` or `onClose` has no effect on it. To
  // ask about another request in the same place, give the panel a new `key`.
  const [store] = useState(() => new TargetedFeedback(subject, onClose))
  // Must stay below `useState`, since hooks have to run at each render, also when the panel is
  // hidden.
  if (!store.isVisible) return null
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <Text style={styles.question}>{translate('ME_Welcome_to_comment')}</Text>
        <ImageButton
          icon={images.icon.close_gw}
          accessibilityLabel={translate('Close')}
          onPress={store.close}
        />
      </View>
      <View accessibilityRole="radiogroup" style={styles.choices}>
        {CHOICES.map(({ isSatisfied, icon, label }) => {
          // An open choice is `undefined`, which equals neither `false` nor `true`, so no choice
          // is marked at first. Testing for a falsy value would mark the bad one before the user
          // has pressed anything.
          const isChosen = store.isSatisfied === isSatisfied
          return (
            <Touchable
              key={label}
              accessibilityRole="radio"
              aria-checked={isChosen}
              style={[styles.choice, isChosen && styles.chosen]}
              onPress={() => store.choose(isSatisfied)}
            >
              <Picture source={icon} size={32} />
              <Text style={textSmallGrey}>{translate(label)}</Text>
            </Touchable>
          )
        })}
      </View>
      {store.isSatisfied !== undefined && (
        <>
          <RemarksBox
            placeholder={translate('ME_Hi_please')}
            value={store.remark}
            onChangeText={store.setRemark}
          />
          <Button title={translate('lang_submit')} onPress={() => void store.send()} />
        </>
      )}
    </View>
  )
})

/**
 * A choice has a transparent border from the start, so it keeps its size when `chosen` colours it.
 * The `auto` margin pushes the panel to the end of its column where there is room left.
 */
const styles = StyleSheet.create({
  panel: {
    gap: AppDimens.space_small,
    marginTop: 'auto',
    padding: AppDimens.space_small,
    borderWidth: AppDimens.line,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  question: { ...textNormalBlack, flex: 1 },
  choices: { flexDirection: 'row', justifyContent: 'center', gap: AppDimens.space_huge },
  choice: {
    alignItems: 'center',
    gap: AppDimens.space_4,
    minWidth: AppDimens.MySize(104),
    padding: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.transparent,
    borderRadius: AppDimens.space_min,
  },
  chosen: { borderColor: AppColors.baseColor, backgroundColor: '#DEF5FF' },
})
