import { NavigationService } from '@/core/navigation/NavigationService'
import { MarineServicePortStore } from './servicePort'

/** Standard services are always those of Singapore, and so is the page that they open. */
export function openStandardService({ id }: { id: string }) {
  MarineServicePortStore.initData()
  NavigationService.navigate('MarineProductDetailScreenNew', { id })
}
