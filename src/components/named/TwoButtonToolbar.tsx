import { View } from 'react-native'
import { bottomViewStyle } from '../look/CommonStyles'
import { ButtonBar } from './ButtonBar'

export interface TwoButtonToolbarProps {
  leftTitle: string
  leftPress?: () => void
  rightTitle: string
  rightPress?: () => void
}

/** The bar at the foot of a screen with two equal buttons, the main one at the right. */
export const TwoButtonToolbar = ({ leftTitle, leftPress, rightTitle, rightPress }: TwoButtonToolbarProps) => (
  <View style={[bottomViewStyle, { paddingHorizontal: 0, paddingVertical: 0 }]}>
    <ButtonBar
      titles={[leftTitle, rightTitle]}
      activateIndex={1}
      onPress={({ index }) => (index === 0 ? leftPress : rightPress)?.()}
    />
  </View>
)
