import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { translate } from '@/i18n/translate'

export default observer(function ConversationListScreen() {
  return (
    <View style={styles.screen}>
      <HeaderBar title={translate('HM_message')} hideLeft />
      <EmptyView
        icon={images.icon.icon_im_conversation_list_empty}
        text={translate('IM_Conversation_list_empty')}
      />
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.background } })
