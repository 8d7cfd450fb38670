import { StyleSheet, View } from 'react-native'
import { AppColors } from '../look/AppColors'
import { footStyles } from './ActionBar'
import { Button, type ButtonProps } from './Button'
import { useOnePress } from './useOnePress'

export interface BottomButtonProps
  extends Pick<
    ButtonProps,
    'title' | 'titleStyle' | 'style' | 'disabled' | 'buttonName' | 'screenClass' | 'moduleName'
  > {
  /** Until its promise has ended, another press does nothing. */
  onPress?: () => unknown
  /** From edge to edge, without space around it. */
  nonPaddingStyle?: boolean
}

/** The main action at the foot of a list or a form. It looks the same while it is disabled. */
export function BottomButton({ nonPaddingStyle, style, onPress, ...button }: BottomButtonProps) {
  const { run } = useOnePress()
  const look = [nonPaddingStyle ? styles.edges : footStyles.button, style]
  return (
    <View style={!nonPaddingStyle && footStyles.room}>
      <Button
        {...button}
        style={look}
        disabledStyle={[{ backgroundColor: AppColors.baseColor }, look]}
        onPress={() => void run(onPress)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  edges: { minHeight: 47, borderRadius: 0 },
})
