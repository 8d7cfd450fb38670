import { NavigationService } from '@/core/navigation/NavigationService'

/** Standard services are always those of Singapore, whatever port the catalogue shows. */
export const openStandardService = ({ id }: { id: string }) =>
  NavigationService.navigate('MarineProductDetailScreenNew', { id, isStandard: true })
