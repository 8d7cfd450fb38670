import { runInAction } from 'mobx'
import { type ReactElement, useEffect } from 'react'
import { View } from 'react-native'
import { hotUpdate } from '@/core/updates/HotUpdate'
import { AppColors } from '../look/AppColors'
import { DownloadProgressView } from './DownloadProgressView'

const set = (isInstalling: boolean, progress?: number) =>
  runInAction(() => Object.assign(hotUpdate, { isInstalling, progress }))

function Downloading() {
  useEffect(() => {
    set(true, 0.45)
    return () => void set(false)
  }, [])
  return (
    <View style={{ padding: 12, backgroundColor: AppColors.darkBlue }}>
      <DownloadProgressView />
    </View>
  )
}

export const samples: Record<string, () => ReactElement> = {
  DownloadProgressView: () => <Downloading />,
}
