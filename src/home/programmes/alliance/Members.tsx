import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { RemoteImage } from '@/components/media/RemoteImage'
import { AliOSS } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Block } from '../parts'

const pictures = AliOSS.files.allianceMembers.map(AliOSS.getFileUrlForPath)

/** The emblems of some members, and of more when asked for. */
export const Members = observer(function Members() {
  const [isOpen, setOpen] = useState(false)
  return (
    <Block title="ktr_Some_of_our_KTR_member">
      {pictures.slice(0, isOpen ? 2 : 1).map((picture) => (
        <RemoteImage key={picture} source={picture} style={styles.emblems} holderMode="contain" />
      ))}
      <Button
        theme="GHOST"
        title={translate(isOpen ? 'Fold' : 'lang_more')}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
    </Block>
  )
})

const styles = StyleSheet.create({ emblems: { width: '100%', height: 120 } })
