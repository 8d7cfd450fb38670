/*
 * Draws two small outlined labels in fixed colours, one for the platform's own store and one for
 * payment by credit. Both go through OutlinedLabel, which holds their common shape, and look up
 * their words while drawing.
 */
import { observer } from 'mobx-react-lite'
import { type ColorValue, StyleSheet, Text } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'

interface OutlinedLabelProps {
  text: string
  color: ColorValue
  borderColor: ColorValue
  backgroundColor: ColorValue
}

/**
 * What is left in box goes straight into the style, so its names must be those of style
 * properties.
 */
const OutlinedLabel = ({ text, color, ...box }: OutlinedLabelProps) => (
  <Text style={[styles.label, { color }, box]}>{text}</Text>
)

/** The platform's own store sells it. */
export const ByHarborlyLabel = observer(function ByHarborlyLabel() {
  return (
    <OutlinedLabel
      text={translate('lane_Store')}
      color="#F39820"
      borderColor="#FFDAAA"
      backgroundColor="#FDF4E8"
    />
  )
})

/** It can be paid by credit. */
export const AcceptingLedrasLabel = observer(function AcceptingLedrasLabel() {
  return (
    <OutlinedLabel
      text={translate('lane_ledras')}
      color="#6DBDEF"
      borderColor="#AEE0FF"
      backgroundColor="#E5F2F9"
    />
  )
})

const styles = StyleSheet.create({
  label: {
    overflow: 'hidden',
    paddingHorizontal: 7,
    paddingVertical: AppDimens.space_2,
    borderWidth: 1,
    borderRadius: AppDimens.space_4,
    fontSize: 11,
  },
})
