import type { ReactElement } from 'react'
import { Text, View } from 'react-native'
import { AppColors } from '../look/AppColors'
import { images } from '../look/images'
import {
  AddButtonCfg,
  BorderConfig,
  ButtonBar,
  DefaultConfig,
  InviteButtonCfg,
  NoMarginConfig,
} from '../named/ButtonBar'
import { ButtonPairBar } from '../named/ButtonPairBar'
import { CircleImageButton } from '../named/CircleImageButton'
import { GradientButtonType, GradientTypeButton } from '../named/GradientTypeButton'
import { OutlineButton } from '../named/OutlineButton'
import { TwoButtonToolbar } from '../named/TwoButtonToolbar'
import { BottomButton } from './BottomButton'
import { Button, ButtonTheme } from './Button'
import { CollapsingHintButton } from './CollapsingHintButton'
import { ImageButton } from './ImageButton'
import { QuickTourButton } from './QuickTourButton'
import { TextButton } from './TextButton'

const nothing = () => {}
const LONG = 'Send the enquiry to all suppliers in the port'

export const samples: Record<string, () => ReactElement> = {
  Button: () => (
    <>
      {Object.values(ButtonTheme).map((theme) => (
        <Button key={theme} theme={theme} title={theme} onPress={nothing} />
      ))}
      <Button icon={images.icon.cart_white_thin} title="With a picture" onPress={nothing} />
      <Button title={`${LONG} of delivery`} onPress={nothing} />
      <Button title="Disabled" disabled />
      <Button theme="GHOST" title="Disabled" disabled />
    </>
  ),
  ButtonBar: () => (
    <>
      <ButtonBar {...DefaultConfig} titles={['DefaultConfig']} />
      <ButtonBar {...NoMarginConfig} titles={['Disabled']} disable />
      <ButtonBar {...AddButtonCfg} titles={['AddButtonCfg']} />
      <ButtonBar {...InviteButtonCfg} titles={['InviteButtonCfg']} />
      <ButtonBar {...BorderConfig} titles={['BorderConfig']} />
      <ButtonBar titles={['Clear', 'Save as draft', 'Confirm']} activateIndex={2} />
      <ButtonBar titles={['Clear', 'Confirm']} activateIndex={1} disable disableActiveButtonOnly />
    </>
  ),
  ButtonPairBar: () => (
    <>
      <ButtonPairBar secondaryTitle="Decline" primaryTitle="Accept the offer" />
      <ButtonPairBar secondaryTitle="Decline" primaryTitle={LONG} disabledPrimaryButton />
      <ButtonPairBar hideSecondaryButton primaryTitle="Confirm" />
    </>
  ),
  'CollapsingHintButton, QuickTourButton': () => (
    <>
      <CollapsingHintButton content="Order again" />
      <CollapsingHintButton content="Order again" noHidden />
      <CollapsingHintButton content="Order again" noHidden borderAround />
      <View style={{ height: 140 }}>
        <QuickTourButton text="Quick tour" content={<Text>Products, prices and orders</Text>} />
      </View>
    </>
  ),
  'TextButton, ImageButton': () => (
    <>
      <TextButton buttonText="Forgot your password?" color={AppColors.baseColor} onPress={nothing} />
      <TextButton buttonText="Disabled" enabled={false} />
      <ImageButton icon={images.icon.edit} accessibilityLabel="Edit" onPress={nothing} />
      <ImageButton icon={images.icon.edit} accessibilityLabel="Edit" disabled />
    </>
  ),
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
