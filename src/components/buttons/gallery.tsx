import type { ReactElement } from 'react'
import { images } from '../look/images'
import { BottomButton } from './BottomButton'
import { CircleImageButton } from './CircleImageButton'
import { GradientButtonType, GradientTypeButton } from './GradientTypeButton'
import { OutlineButton } from './OutlineButton'
import { TwoButtonToolbar } from './TwoButtonToolbar'

const nothing = () => {}

export const samples: Record<string, () => ReactElement> = {
  BottomButton: () => (
    <>
      <BottomButton title="Send enquiry" onPress={nothing} />
      <BottomButton title="Disabled" disabled />
      <BottomButton title="From edge to edge" nonPaddingStyle onPress={nothing} />
    </>
  ),
  TwoButtonToolbar: () => <TwoButtonToolbar leftTitle="Add to cart" rightTitle="Buy now" />,
  GradientTypeButton: () => (
    <>
      {Object.entries(GradientButtonType).map(([name, type]) => (
        <GradientTypeButton key={name} type={type} title={name} onPress={nothing} />
      ))}
      <GradientTypeButton title="Disabled" enabled={false} />
    </>
  ),
  OutlineButton: () => (
    <>
      <OutlineButton title="Compare offers" onPress={nothing} />
      <OutlineButton title="Disabled" disabled />
    </>
  ),
  CircleImageButton: () => (
    <CircleImageButton source={images.icon.tel} accessibilityLabel="Call" onPress={nothing} />
  ),
}
