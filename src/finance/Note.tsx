import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'

/** What the user has to know before going on. */
export const Note = ({ text }: { text: string }) => (
  <View role="alert" style={styles.note}>
    <Text style={textNormalBlack}>{text}</Text>
  </View>
)

const styles = StyleSheet.create({
  note: {
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.noteBackground,
  },
})
