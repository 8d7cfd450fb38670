import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { Photos } from './openPhotos'
import { SectionImageDocumentListStore } from './SectionImageDocumentListStore'

export interface UploadPhotosParams {
  /** Of the form whose photos they are. */
  store?: SectionImageDocumentListStore
}

/** The photos of a vessel, for a form that gives them a page. */
export default observer(function UploadPhotosScreen({
  navigation,
  route: { params },
}: ScreenProps<UploadPhotosParams | undefined>) {
  const [photos] = useState(() => params?.store ?? new SectionImageDocumentListStore())
  useRefresh(() => photos.labels.data || photos.labels.load(), onOpen)
  return (
    <>
      <HeaderBar title={translate('SP_upload_photos')} navigation={navigation} />
      <PageContainer>
        <Photos photos={photos} close={navigation.goBack} />
      </PageContainer>
    </>
  )
})
