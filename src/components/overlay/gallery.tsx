/*
 * Holds small examples of the overlays, each under its own name. Most of them draw lines of text
 * that open something when pressed; the bottom sheets are drawn in place, in a box of fixed
 * height. The samples called `Sample` use hooks, so whoever shows them has to mount them as
 * components: called as plain functions, their hooks would belong to the caller.
 */
import { type ReactElement, useRef, useState } from 'react'
import { ScrollView, Text, View } from 'react-native'
import { images } from '@/components/look/images'
import { ActionSheet, type ActionSheetHandle } from '../named/ActionSheet'
import { CustomAlert } from '../named/CustomAlert'
import { InfoDialog } from '../named/InfoDialog'
import { SlideInPicker } from '../named/SlideInPicker'
import { SlideUpOverlay, type SlideUpOverlayHandle } from '../named/SlideUpOverlay'
import { TransparentModal } from '../named/TransparentModal'
import { BottomSheet, INDICATOR_THEME_TRANSPARENT } from './BottomSheet'
import { openDialog } from './Dialog'
import { openChoice } from './openChoice'
import { openSheet, Sheet } from './Sheet'

const line = { padding: 16 }
const lines = (count: number) =>
  Array.from({ length: count }, (_, index) => `Line ${index + 1}`).map((text) => (
    <Text key={text} style={line}>
      {text}
    </Text>
  ))

/**
 * `Text` takes `onPress` itself, and the padding of `line` makes the area to press larger than the
 * words.
 */
function Opener({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Text accessibilityRole="button" style={line} onPress={onPress}>
      {title}
    </Text>
  )
}

/**
 * More than a hundred characters, so that the message wraps on a phone.
 */
const LONG =
  'The supplier has already confirmed this delivery. If you cancel it now, a fee of 2 % of the order is charged.'

/**
 * A key only has to be unique. Variants of one component add words to its name, and therefore
 * stand in quotes.
 */
export const samples: Record<string, () => ReactElement> = {
  // Covers a question without a message and without button kinds, texts too long for one line, and
  // three buttons of which the way out comes last. The first goes through `CustomAlert`, the
  // others call `openDialog` directly.
  CustomAlert: () => (
    <>
      <Opener
        title="Question"
        onPress={() => CustomAlert.alert('Remove these ports?', null, [{ text: 'No' }, { text: 'Yes' }])}
      />
      <Opener
        title="Long texts"
        onPress={() =>
          openDialog({
            title: 'Cancel the order?',
            message: LONG,
            buttons: [
              { text: 'Keep the order as it is', kind: 'cancel' },
              { text: 'Cancel and pay the fee', kind: 'destructive' },
            ],
          })
        }
      />
      <Opener
        title="Three buttons"
        onPress={() =>
          openDialog({
            title: 'Save the form?',
            message: 'You can go on with it later.',
            buttons: [
              { text: 'Save' },
              { text: 'Discard', kind: 'destructive' },
              { text: 'Back', kind: 'cancel' },
            ],
          })
        }
      />
    </>
  ),
  // The indexes are positions in `options` and must move with them: 0 is Cancel and 3 is Delete.
  // In the long list the 24 types take 0 to 23, which leaves 24 for Cancel. The pictures are one
  // fewer than the options, so Cancel has none. The list with a tick has no way out of its own,
  // and is left without an answer by a press beside it.
  ActionSheet: function Sample() {
    const sheet = useRef<ActionSheetHandle>(null)
    // Shown in the title of the opener, so the answer can be seen. With `??` the position 0 is
    // shown as 0 and not as "none".
    const [picked, setPicked] = useState<number>()
    return (
      <>
        <Opener title={`With a cancel option: ${picked ?? 'none'}`} onPress={() => sheet.current?.show()} />
        <ActionSheet
          ref={sheet}
          title="Enquiry BU012345"
          message="It stays open for two more days."
          options={['Cancel', 'Extend', 'Close', 'Delete']}
          cancelButtonIndex={0}
          destructiveButtonIndex={3}
          onPress={setPicked}
        />
        <Opener
          title="With pictures"
          onPress={() =>
            openChoice({
              options: ['Take a photo', 'Select from the library', 'Cancel'],
              icons: [images.icon.camera, images.im.im_button_photo()],
              cancel: 2,
            })
          }
        />
        <Opener
          title="Longer than the screen"
          onPress={() =>
            openChoice({
              title: 'Vessel type',
              options: [...Array.from({ length: 24 }, (_, index) => `Type ${index + 1}`), 'Cancel'],
              cancel: 24,
            })
          }
        />
        <Opener
          title="With a tick"
          onPress={() =>
            openChoice({ options: ['Newest first', 'Nearest first', 'Cheapest first'], selected: 1 })
          }
        />
      </>
    )
  },
  // The first sheet is held by the state here and would stay open if `onClose` did not reset it.
  // The second is opened by a call and needs no state; its `top` gives it the high layout. Its
  // lines are wrapped in a `View` because the content must be one element, and `lines` returns an
  // array.
  Sheet: function Sample() {
    const [isOpen, setIsOpen] = useState(false)
    return (
      <>
        <Opener title="Of a screen" onPress={() => setIsOpen(true)} />
        <Sheet visible={isOpen} title="Delivery port" onClose={() => setIsOpen(false)}>
          {lines(4)}
        </Sheet>
        <Opener
          title="High"
          onPress={() => openSheet(() => <View>{lines(6)}</View>, { title: 'Country', top: 120 })}
        />
      </>
    )
  },
  // A press and a request to close share one `close`, as both do no more than reset the state
  // behind `modalVisible`.
  TransparentModal: function Sample() {
    const [isOpen, setIsOpen] = useState(false)
    const close = () => setIsOpen(false)
    return (
      <>
        <Opener title="Pop-up" onPress={() => setIsOpen(true)} />
        <TransparentModal
          modalVisible={isOpen}
          onClickModal={close}
          onRequestClose={close}
          render={() => (
            <View style={{ margin: 40, marginTop: 240, backgroundColor: '#fff' }}>{lines(3)}</View>
          )}
        />
      </>
    )
  },
  // The button and the closing of the dialog both end in the same `close`, so the sample does not
  // show which was used.
  InfoDialog: function Sample() {
    const [isOpen, setIsOpen] = useState(false)
    const close = () => setIsOpen(false)
    return (
      <>
        <Opener title="Notice" onPress={() => setIsOpen(true)} />
        <InfoDialog
          show={isOpen}
          message="Your company is being verified. You will hear from us within two days."
          btnText="See the company profile"
          okDialog={close}
          closeDialog={close}
        />
      </>
    )
  },
  // Shows both shapes of entry: categories with an id, and titles of which one carries `select`.
  // In the first list each `categoryId` equals the position, so 2 means the ropes either way; keep
  // that when adding entries. Neither call uses the answer.
  SlideInPicker: () => (
    <>
      <Opener
        title="Product categories"
        onPress={() =>
          SlideInPicker.show(
            [
              { categoryId: 0, categoryName: 'All categories' },
              { categoryId: 1, categoryName: 'Provisions', impaShort: '00' },
              { categoryId: 2, categoryName: 'Ropes, hawsers and mooring equipment', impaShort: '21' },
            ],
            2,
            () => undefined,
          )
        }
      />
      <Opener
        title="Order types"
        onPress={() =>
          SlideInPicker.show(
            [{ title: 'All', select: true }, { title: 'Bunkering' }],
            '',
            undefined,
            'Orders',
          )
        }
      />
    </>
  ),
  // The panel is opened and closed through its ref, also by the line inside it. The ref is null
  // until the panel is mounted, hence the `?.`.
  SlideUpOverlay: function Sample() {
    const panel = useRef<SlideUpOverlayHandle>(null)
    return (
      <View style={{ height: 500 }}>
        <Opener title="Tools" onPress={() => panel.current?.open()} />
        <SlideUpOverlay ref={panel}>
          <View style={{ margin: 24, backgroundColor: '#fff' }}>
            {lines(5)}
            <Opener title="Close" onPress={() => panel.current?.close()} />
          </View>
        </SlideUpOverlay>
      </View>
    )
  },
  // The box of 600 is larger than the last snap point of each sample: 500, 400 and 520. Thirty
  // lines have 960 of padding alone, so there is always something to scroll. In the variant with a
  // list, `body` draws its own `ScrollView`, which has to obey `scrolls` and add `hidden` as
  // padding at its end.
  BottomSheet: () => (
    <View style={{ height: 600, backgroundColor: '#cde' }}>
      <BottomSheet snapPonits={[80, 300, 500]} titleComponent={<Text style={line}>My vessels</Text>}>
        {lines(30)}
      </BottomSheet>
    </View>
  ),
  'BottomSheet with a list': () => (
    <View style={{ height: 600, backgroundColor: '#cde' }}>
      <BottomSheet
        snapPonits={[80, 400]}
        startsAt={0}
        body={({ scrolls, hidden }) => (
          <ScrollView scrollEnabled={scrolls} contentContainerStyle={{ paddingBottom: hidden }}>
            {lines(30)}
          </ScrollView>
        )}
      />
    </View>
  ),
  'BottomSheet, thin': () => (
    <View style={{ height: 600, backgroundColor: '#cde' }}>
      <BottomSheet snapPonits={[80, 300, 520]} indicatorTheme={INDICATOR_THEME_TRANSPARENT} transparent>
        {lines(30)}
      </BottomSheet>
    </View>
  ),
}
