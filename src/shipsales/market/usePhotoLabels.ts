import { useEffect, useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { SNPApi } from '../SNPApi'

/** For an `observer`: answers what a kind of photo is called. */
export function usePhotoLabels() {
  const [labels] = useState(() => new Loaded(SNPApi.getSNPLabels))
  useEffect(() => void labels.load(), [labels])
  return (key?: string) =>
    labels.data?.find(({ labelKey }) => labelKey === key)?.display ?? translate('SP_vessel_details_photo')
}
