import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'

export interface WheelTexts {
  title?: string
  okText?: string
  dismissText?: string
}

/** Answers what the wheels last reported, or nothing when they are closed in another way than by "OK". */
export function openWheelSheet<Answer>(
  texts: WheelTexts,
  first: Answer,
  draw: (report: (answer: Answer) => void) => ReactElement,
): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    let reported = first
    let answer: Answer | undefined
    const sheet = openSheet(
      () =>
        draw((next) => {
          reported = next
        }),
      {
        title: texts.title,
        header: (
          <WheelBar
            {...texts}
            onDismiss={() => sheet.close()}
            onOk={() => {
              answer = reported
              sheet.close()
            }}
          />
        ),
        onClose: () => resolve(answer),
      },
    )
  })
}

const WheelBar = observer(function WheelBar({
  title,
  okText = translate('lang_OK'),
  dismissText = translate('lang_Cancelled'),
  onDismiss,
  onOk,
}: WheelTexts & { onDismiss(): void; onOk(): void }) {
  return (
    <View style={styles.bar}>
      <Touchable style={styles.button} onPress={onDismiss}>
        <Text style={styles.dismiss}>{dismissText}</Text>
      </Touchable>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Touchable style={styles.button} onPress={onOk}>
        <Text style={styles.ok}>{okText}</Text>
      </Touchable>
    </View>
  )
})

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  button: { minWidth: 72, minHeight: 44, justifyContent: 'center', paddingHorizontal: AppDimens.margin },
  title: {
    flex: 1,
    textAlign: 'center',
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  dismiss: { fontSize: AppDimens.font_size_middle, color: AppColors.grey2 },
  ok: {
    textAlign: 'right',
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.baseColor,
  },
})
