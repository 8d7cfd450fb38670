import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/** How high something is drawn, and what tells it. Browsers lay out a page that another one covers with no height at all. */
export function useHeight(untilMeasured: number) {
  const [height, setHeight] = useState(untilMeasured)
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const drawn = Math.round(nativeEvent.layout.height)
    if (drawn > 0) setHeight(drawn)
  }
  return [height, measure] as const
}
