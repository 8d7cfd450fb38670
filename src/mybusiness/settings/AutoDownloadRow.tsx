import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { FieldRow } from '@/components/inputs/FieldRow'
import { Toggle } from '@/components/inputs/Toggle'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { Release } from '@/core/api/account'
import { StorageManager } from '@/core/storage/StorageManager'
import { AppDownloadModule } from '@/home'
import { translate } from '@/i18n/translate'

/** Whether new releases are there before the user asks for them. */
export const AutoDownloadRow = observer(function AutoDownloadRow({ release }: { release?: Release }) {
  const [isOn, setOn] = useState(true)
  useEffect(() => void StorageManager.getAutoDownload().then(setOn), [])
  const turn = async (on: boolean) => {
    setOn(on)
    await StorageManager.saveAutoDownload(on)
    if (on && release) await AppDownloadModule.startAutoDownload(release)
  }
  const title = translate('settings_auto_download_of_hrb_app')
  return (
    <FieldRow
      label={title}
      labelStyle={textNormalBlack}
      value={translate('settings_auto_download_of_hrb_app_tips')}
      valueStyle={textSmallGrey}
      end={<Toggle accessibilityLabel={title} value={isOn} onValueChange={(on) => void turn(on)} />}
    />
  )
})
