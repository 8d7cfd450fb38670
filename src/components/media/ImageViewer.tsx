/*
 * Shows a list of pictures one page at a time and turns gestures into paging, zooming and closing.
 * Shared values carry the movement on the UI thread, while the React state `index` names the
 * settled picture and decides which pages are mounted, what the heading says and what is saved. A
 * gesture first remembers where it started, then moves the shared values, and at its end settles
 * them and reports back through `scheduleOnRN`. `position` and `index` must therefore end on the
 * same picture.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { ImageUploadUtils } from '@/common/files/ImageUploadUtils'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { adjustable } from '@/platform/adjustable'
import type { Size } from '@/platform/media'
import { ImageButton } from '../buttons/ImageButton'
import { HeaderBar } from '../header/HeaderBar'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images as pictures } from '../look/images'
import { useAppearance } from '../overlay/overlays'
import { RemoteImage } from './RemoteImage'
import { SavePrompt } from './SavePrompt'

export interface ViewerPicture {
  url: string
  /** In place of the common title and the position. */
  title?: string
}

export interface ImageViewerProps {
  images: readonly ViewerPicture[]
  /**
   * Read only when the viewer mounts; a later change does not turn the page.
   */
  index?: number
  title?: string
  /** Offers to save the shown picture to the phone's album. */
  save?: boolean
  /**
   * Called when another picture is settled on, not when a swipe falls back to the same one.
   */
  onIndex?: (index: number) => void
  close: () => void
}

const ZOOM = 2.5
const MAX_ZOOM = 5
const GAP = 16

const saveToAlbum = once(async (url: string) => {
  try {
    // The prompt needs a truthy answer. A falsy one ends quietly, and an error is shown as a
    // toast.
    if (await ImageUploadUtils.save2Album(url)) SavePrompt.showPrompt()
  } catch (error) {
    console.log('[ImageManager] catch', error)
    Toast.fail((error as Error).message)
  }
})

/** A stamp in black ink on nothing would not show on black. */
function PictureOnWhite({ url, room }: { url: string; room: Size }) {
  // Zero until the picture has loaded. The sums below give no usable number until then, so the
  // white ground waits for a real size.
  const [shape, setShape] = useState({ width: 0, height: 0 })
  // The same fit as `contain`, so the ground lies right behind the picture. An 800 by 400 picture
  // in a room of 400 by 800 gets scale 0.5 and is drawn 400 by 200, which makes x 1 and y 301.
  const scale = Math.min(room.width / shape.width, room.height / shape.height)
  // A little smaller than the picture, or it would show at the edges.
  const [x, y] = [(room.width - shape.width * scale) / 2 + 1, (room.height - shape.height * scale) / 2 + 1]
  return (
    <>
      {shape.width > 0 && shape.height > 0 && (
        <View style={[styles.white, { left: x, right: x, top: y, bottom: y }]} />
      )}
      <RemoteImage
        source={{ uri: url }}
        contentFit="contain"
        containerColor={AppColors.transparent}
        loadingStyle={styles.spinner}
        onLoad={({ source }) => setShape(source)}
      />
    </>
  )
}

/** Pictures on the whole screen: swipe for the next one, pinch or tap twice to come closer, pull down to close. */
export const ImageViewer = observer(function ImageViewer(props: ImageViewerProps) {
  const { images, title = '', save, onIndex, close } = props
  const [index, setIndex] = useState(props.index ?? 0)
  // The window's size is a first guess, which `onLayout` replaces with the measured one.
  const [size, setSize] = useState({ width: AppDimens.width, height: AppDimens.height })
  // From one page's left edge to the next. At a width of 400 it is 416, so page 2 lies at 832 and
  // the row moves by -832 to show it.
  const step = size.width + GAP
  const last = images.length - 1

  const appearance = useAppearance()
  /** Counted in pictures, so that it stays right when the window changes. */
  const position = useSharedValue(index)
  const pulled = useSharedValue(0)
  const scale = useSharedValue(1)
  const x = useSharedValue(0)
  const y = useSharedValue(0)
  // Gestures report their movement since they began, so it has to be added to the values from that
  // moment and not to the current ones.
  const start = useSharedValue({ scale: 1, x: 0, y: 0, position: 0 })

  const show = (next: number) => {
    if (next === index) return
    setIndex(next)
    onIndex?.(next)
  }

  const turn = (by: number) => {
    const next = index + by
    // Past either end there is no picture, and the page stays.
    if (!images[next]) return
    position.value = next
    show(next)
  }

  const remember = () => {
    'worklet'
    start.value = { scale: scale.value, x: x.value, y: y.value, position: position.value }
  }
  const zoomTo = (wanted: number) => {
    'worklet'
    scale.value = withTiming(wanted)
    x.value = withTiming(0)
    y.value = withTiming(0)
  }
  /** No further than the picture's edge. */
  const keep = (moved: number, side: number) => {
    'worklet'
    // Half of what the zoomed picture has beyond the page: 300 for a side of 400 at scale 2.5. The
    // scale must be at least 1, or the limits would change places.
    const room = (side * (scale.value - 1)) / 2
    return Math.min(Math.max(moved, -room), room)
  }

  const pinch = Gesture.Pinch()
    .onStart(remember)
    .onUpdate((event) => {
      // A pinch may shrink the picture a little, to 0.8, and springs back to 1 on release. From
      // 2.5, spreading the fingers threefold would give 7.5 and stops at 5.
      scale.value = Math.min(Math.max(start.value.scale * event.scale, 0.8), MAX_ZOOM)
    })
    .onEnd(() => {
      if (scale.value <= 1) return zoomTo(1)
      // Zooming out may have left the picture beyond its new, narrower limits.
      x.value = withTiming(keep(x.value, size.width))
      y.value = withTiming(keep(y.value, size.height))
    })

  const drag = Gesture.Pan()
    .maxPointers(1)
    .onStart(remember)
    .onUpdate(({ translationX, translationY }) => {
      // The scale at the start decides what the drag means: a zoomed picture moves within its
      // edges, otherwise the drag pulls down or turns the page. A pull must be more than twice as
      // steep as it is wide, so 50 down and 20 across pulls, but 50 and 30 pages. Once begun, it
      // stays a pull until the finger is back at its starting height.
      if (start.value.scale > 1) {
        x.value = keep(start.value.x + translationX, size.width)
        y.value = keep(start.value.y + translationY, size.height)
      } else if (pulled.value > 0 || translationY > 2 * Math.abs(translationX)) {
        pulled.value = Math.max(0, translationY)
      } else {
        position.value = Math.min(Math.max(start.value.position - translationX / step, -0.2), last + 0.2)
      }
    })
    .onEnd(({ velocityX, velocityY }) => {
      if (start.value.scale > 1) return
      // Far enough, or short but fast. `close` belongs to the React side and cannot be called
      // directly from this worklet.
      if (pulled.value > 120 || (pulled.value > 0 && velocityY > 800)) {
        scheduleOnRN(close)
        return
      }
      pulled.value = withTiming(0)
      // The speed counts as 0.2 seconds of further travel. With a step of 416, letting go at 1.3
      // with a velocity of -1040 gives 1.8 and rounds to 2; without speed it falls back to 1.
      const tossed = Math.round(position.value - (0.2 * velocityX) / step)
      // At most one page from the settled one, however hard the toss, since only the neighbours
      // are mounted.
      const next = Math.min(Math.max(tossed, index - 1, 0), index + 1, last)
      position.value = withTiming(next, { duration: 220 })
      scheduleOnRN(show, next)
    })

  const twice = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => zoomTo(scale.value > 1 ? 1 : ZOOM))

  const fade = useAnimatedStyle(() => ({
    opacity: (appearance?.value ?? 1) * Math.max(0, 1 - pulled.value / 600),
  }))
  const row = useAnimatedStyle(() => ({
    transform: [{ translateX: -position.value * step }, { translateY: pulled.value }],
  }))
  // Moving comes before scaling, so x and y stay in screen points, which is how `keep` reckons its
  // limits.
  const zoom = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }))

  const shown = images[index]
  const count = images.length > 1 ? `${index + 1}/${images.length}` : ''
  // A picture's own title replaces everything. Otherwise title and position are joined, as in "MV
  // Aurora 2/3", and a single untitled picture leaves the heading empty.
  const heading = shown?.title ?? `${title} ${count}`.trim()
  const name = heading || translate('IM_Photo')

  return (
    <Animated.View
      role="dialog"
      aria-label={name}
      tabIndex={-1}
      style={[styles.screen, fade]}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      <GestureDetector gesture={Gesture.Race(Gesture.Simultaneous(pinch, drag), twice)}>
        <View
          style={StyleSheet.absoluteFill}
          {...adjustable(turn)}
          accessibilityLabel={name}
          aria-valuemin={1}
          aria-valuemax={images.length}
          aria-valuenow={index + 1}
        >
          <Animated.View style={[StyleSheet.absoluteFill, row]}>
            {/* The neighbours load already; the others would only take memory. */}
            {[index - 1, index, index + 1].map((place) => {
              // Before the first and after the last picture this is undefined and nothing is
              // drawn. With the place as key, going from 1 to 2 keeps pages 1 and 2 mounted and
              // adds only page 3.
              const image = images[place]
              return (
                image && (
                  <Animated.View
                    key={place}
                    // Or a browser's mouse would drag the picture out of the page.
                    pointerEvents="none"
                    style={[styles.page, size, { left: place * step }, place === index && zoom]}
                  >
                    <PictureOnWhite url={image.url} room={size} />
                  </Animated.View>
                )
              )
            })}
          </Animated.View>
        </View>
      </GestureDetector>
      <View style={styles.header} pointerEvents="box-none">
        <HeaderBar
          title={heading}
          leftIcon={pictures.icon.close_w}
          onLeftPress={close}
          containerStyle={styles.bar}
          renderRight={
            save
              ? () => (
                  <ImageButton
                    icon={pictures.bunkering.download_white}
                    accessibilityLabel={translate('lang_Save')}
                    onPress={() => shown && saveToAlbum(shown.url)}
                  />
                )
              : undefined
          }
        />
      </View>
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    backgroundColor: '#000',
    overflow: 'hidden',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  page: { position: 'absolute', top: 0 },
  white: { position: 'absolute', backgroundColor: AppColors.white },
  spinner: { transform: [{ scale: 1.8 }] },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  bar: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
})
