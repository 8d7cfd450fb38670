import {
  Children,
  isValidElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { behind } from '@/components/overlay/layers'

export interface Dots {
  /** Of those whose page is out of sight. */
  indicatorStyle?: StyleProp<ViewStyle>
  /** Of their row, and how far it stands above the foot. */
  pageIndicatorContainerStyle?: StyleProp<ViewStyle>
  pageIndicatorOffset?: number
}

export interface CarouselProps extends Dots {
  ref?: Ref<ScrollView>
  children: ReactNode
  /** Of a page. */
  width: number
  /** How long a page stays, in milliseconds. */
  autoplayTimeout: number
  /** Room for the dots below the pages; without it they stand on them. */
  style?: StyleProp<ViewStyle>
}

/** Pages that turn by themselves while nobody holds them or has the keyboard in them, and go on from the last to the first. */
export function Carousel({
  ref,
  children,
  width,
  autoplayTimeout,
  style,
  indicatorStyle,
  pageIndicatorContainerStyle,
  pageIndicatorOffset = 6,
}: CarouselProps) {
  const pages = Children.toArray(children).filter(isValidElement)
  const count = pages.length
  const scroll = useRef<ScrollView>(null)
  const [place, setPlace] = useState(0)
  const [isHeld, setHeld] = useState(false)
  const [isFocused, setFocused] = useState(false)
  const page = place % count
  useImperativeHandle(ref, () => scroll.current as ScrollView, [])

  useEffect(() => {
    if (count < 2 || isHeld || isFocused) return
    const turn = () => scroll.current?.scrollTo({ x: (page + 1) * width, animated: true })
    const timer = setInterval(turn, autoplayTimeout)
    return () => clearInterval(timer)
  }, [count, isHeld, isFocused, page, width, autoplayTimeout])

  if (count < 2) return pages
  const follow = (x: number) => {
    setPlace(Math.max(0, Math.round(x / width)))
    // The first page stands once more behind the last one; from there it starts anew, unseen.
    if (x >= count * width - 1) scroll.current?.scrollTo({ x: 0, animated: false })
  }
  return (
    <View style={style} onFocus={() => setFocused(true)} onBlur={() => setFocused(false)}>
      <ScrollView
        ref={scroll}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        style={{ width }}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        onTouchStart={() => setHeld(true)}
        onTouchEnd={() => setHeld(false)}
        onTouchCancel={() => setHeld(false)}
      >
        {pages.map((child, index) => (
          <View key={child.key} style={{ width }} {...behind(index !== page)}>
            {child}
          </View>
        ))}
        <View style={{ width }} {...behind(true)}>
          {pages[0]}
        </View>
      </ScrollView>
      <View
        style={[styles.dots, { bottom: pageIndicatorOffset }, pageIndicatorContainerStyle]}
        pointerEvents="none"
      >
        {pages.map((child, index) => (
          <View key={child.key} style={[styles.dot, index === page ? styles.active : indicatorStyle]} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 4,
  },
  dot: { width: 6, height: 3, borderRadius: 1.5, backgroundColor: AppColors.textWhite40 },
  active: { backgroundColor: AppColors.white },
})
