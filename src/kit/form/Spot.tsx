import { observer } from 'mobx-react-lite'
import { createContext, type ReactNode, use } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Check } from '@/components/forms/Check'
import { useInSight } from '@/components/forms/FormPage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

/** The check of the page around. */
export const FormCheck = createContext<Check | undefined>(undefined)

/** The rows that a fault is about: one, or several of which one is needed. They come into sight, with the fault below them. */
export const Spot = observer(function Spot({ at, children }: { at: string; children: ReactNode }) {
  const check = use(FormCheck)
  const view = useInSight(() => (check?.told?.at === at ? check.told : undefined))
  const fault = check?.faultAt(at)
  return (
    <View ref={view} style={fault && styles.marked}>
      {children}
      {fault && (
        <>
          <Text aria-live="polite" style={styles.fault}>
            {fault}
          </Text>
          <View style={styles.mark} />
        </>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  // It may be a card of its own.
  marked: { overflow: 'hidden', borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  fault: {
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    fontSize: AppDimens.font_size_small,
    color: AppColors.errorColor,
    backgroundColor: AppColors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  mark: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3, backgroundColor: AppColors.errorColor },
})
