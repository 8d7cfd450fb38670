import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { CREDIT_PHONE } from '@/core/settings/ApiEndpoints'

interface ContactButtonProps {
  icon: PictureSource
  name: string
  onPress: () => void
}

/** Another application in which the credit service answers, under its number. */
export const ContactButton = ({ icon, name, onPress }: ContactButtonProps) => (
  <Touchable style={styles.button} onPress={onPress}>
    <Picture source={icon} size={28} />
    <View style={styles.texts}>
      <Text style={textNormalBlack}>{name}</Text>
      <Text style={textSmallGrey}>{CREDIT_PHONE}</Text>
    </View>
  </Touchable>
)

const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    padding: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  texts: { flexShrink: 1 },
})
