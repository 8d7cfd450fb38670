import { useState } from 'react'
import { isKnownPicture } from '@/core/settings/ApiEndpoints'

/**
 * The address of a picture that somebody names, as soon as it may load: by itself from known hosts alone, from others
 * when the user presses it. Until then it `waits`.
 */
export function usePicture(address = '') {
  const [wanted, setWanted] = useState<string>()
  const waits = !isKnownPicture(address) && wanted !== address
  return { address: waits ? undefined : address, waits, load: () => setWanted(address) }
}
