import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native'

/** How far the list has to be pulled. */
const FAR_ENOUGH = 72
/** The turn of a wheel that brought the list to its top does not pull; this long a pause ends a turn. */
const PAUSE = 250

/** A browser knows no pull to refresh inside a page. The scroll view puts itself in here as the child. */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, onRefresh, tintColor, accessibilityLabel, style, children } = props
  const frame = useRef<View>(null)
  const [pulled, setPulled] = useState(0)

  const release = useEffectEvent(() => {
    if (pulled >= FAR_ENOUGH && !refreshing) onRefresh?.()
    setPulled(0)
  })

  useEffect(() => {
    const scroller = (frame.current as unknown as HTMLElement).firstElementChild as HTMLElement
    scroller.style.overscrollBehaviorY = 'contain'
    let start: number | undefined
    let scrolled = 0
    let timer: ReturnType<typeof setTimeout>

    const finger = (event: TouchEvent) => event.touches[0]?.clientY ?? 0
    const listeners = {
      touchstart: (event: TouchEvent) => {
        start = scroller.scrollTop <= 0 ? finger(event) : undefined
      },
      touchmove: (event: TouchEvent) => {
        if (start !== undefined) setPulled(Math.max(0, finger(event) - start) / 2)
      },
      touchend: () => release(),
      touchcancel: () => setPulled(0),
      wheel: ({ deltaY, timeStamp }: WheelEvent) => {
        if (scroller.scrollTop > 0 || timeStamp - scrolled < PAUSE) {
          scrolled = timeStamp
          return
        }
        if (deltaY >= 0) return
        setPulled((before) => Math.min(before - deltaY / 3, FAR_ENOUGH * 1.2))
        clearTimeout(timer)
        timer = setTimeout(() => release(), PAUSE)
      },
    }
    const entries = Object.entries(listeners) as [string, EventListener][]
    for (const [name, listener] of entries) scroller.addEventListener(name, listener, { passive: true })
    return () => {
      clearTimeout(timer)
      for (const [name, listener] of entries) scroller.removeEventListener(name, listener)
    }
  }, [])

  const distance = refreshing ? FAR_ENOUGH : Math.min(pulled, FAR_ENOUGH)
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      {distance > 0 && (
        <View style={[styles.spinner, { opacity: distance / FAR_ENOUGH, top: distance - 56 }]}>
          <ActivityIndicator
            accessibilityLabel={accessibilityLabel}
            color={tintColor}
            animating={refreshing || pulled >= FAR_ENOUGH}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    padding: 8,
    borderRadius: 20,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
    pointerEvents: 'none',
  },
})
