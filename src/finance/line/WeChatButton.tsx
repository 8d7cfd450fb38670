import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { CREDIT_PHONE } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { copyText } from '@/platform/clipboard'
import { openLink } from '@/platform/links'
import { ContactButton } from './ContactButton'
import { CustomerServicePopup } from './CustomerServicePopup'

export const WeChatButton = observer(function WeChatButton() {
  const button = useRef<View>(null)
  const [frame, setFrame] = useState({ pageX: 0, pageY: 0, width: 0 })
  const [visible, setVisible] = useState(false)
  const open = () => {
    void copyText(CREDIT_PHONE)
    button.current?.measure((_x, _y, width, _height, pageX, pageY) => {
      setFrame({ pageX, pageY, width })
      setVisible(true)
    })
  }
  return (
    <View ref={button} style={styles.button} collapsable={false}>
      <ContactButton icon={images.icon.icon_wechat} name={translate('CD_wechat')} onPress={open} />
      <CustomerServicePopup
        isSNP
        visible={visible}
        frame={frame}
        // Over the middle of the button.
        arrowStyle={{ marginLeftOffset: MySize(23) - frame.width / 2 }}
        maskerPress={() => setVisible(false)}
        openUrlPress={(address) => void openLink(address)}
      />
    </View>
  )
})

const styles = StyleSheet.create({ button: { flex: 1 } })
