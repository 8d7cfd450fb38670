import { reaction } from 'mobx'
import { createContext, use, useEffect, useMemo, useRef } from 'react'
import { ScrollView, type ScrollViewProps, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import type { FieldConfig } from './FieldConfig'
import type { FormStore } from './FormStore'
import { keyOf } from './Widget'

const ShowInPage = createContext<((view: View | null) => void) | undefined>(undefined)

/** The page of a long form: what is typed in stays above the keyboard, and what a check finds wrong comes into sight. */
export function FormPage({ children, ...props }: ScrollViewProps) {
  const scroll = useRef<ScrollView>(null)
  const content = useRef<View>(null)
  const show = useMemo(
    () => (view: View | null) => {
      if (!content.current) return
      view?.measureLayout(content.current, (_x, y) => scroll.current?.scrollTo({ y: y - AppDimens.space }))
    },
    [],
  )
  return (
    <ScrollView ref={scroll} automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props}>
      <View ref={content}>
        <ShowInPage value={show}>{children}</ShowInPage>
      </View>
    </ScrollView>
  )
}

/** For the view of some fields, which comes into sight each time that a check finds one of them wrong. */
export function useInSight(store: FormStore, fields: readonly (FieldConfig | undefined)[]) {
  const view = useRef<View>(null)
  const show = use(ShowInPage)
  useEffect(
    () =>
      reaction(
        () => fields.some((field) => field && store.faultOf(keyOf(field)) !== undefined),
        (isWrong) => isWrong && show?.(view.current),
      ),
    [store, fields, show],
  )
  return view
}
