import { reaction } from 'mobx'
import { createContext, type Ref, use, useEffect, useImperativeHandle, useMemo, useRef } from 'react'
import { ScrollView, type ScrollViewProps, View } from 'react-native'
import { useEvent } from '@/common/useEvent'
import { AppDimens } from '@/components/look/AppDimens'
import type { Fault } from './Check'

const ShowInPage = createContext<((view: View | null) => void) | undefined>(undefined)

/** The page of a long form: what is typed in stays above the keyboard, and what a check finds wrong comes into sight. */
export function FormPage({ ref, children, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroll = useRef<ScrollView>(null)
  useImperativeHandle(ref, () => scroll.current as ScrollView, [])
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

/** For the view of some rows, which comes into sight each time that a check tells a new fault of them. */
export function useInSight(told: () => Fault | undefined) {
  const view = useRef<View>(null)
  const show = use(ShowInPage)
  const find = useEvent(told)
  useEffect(() => reaction(find, (fault) => fault && show?.(view.current)), [show])
  return view
}
