import { NavigationService } from '@/core/navigation/NavigationService'
import type { CategoryService } from '../records'
import type { MarineServiceHomeStore } from './MarineServiceHomeStore'

/** Of the seafarers' papers, which have a home of their own. */
const ENDORSEMENT = '8001'

export function openCategory({ id }: CategoryService, home: MarineServiceHomeStore) {
  if (id === ENDORSEMENT) return NavigationService.navigate('PanamaHome')
  home.report('M2')
  NavigationService.navigate('MarineServiceListScreen', { categoryId: id })
}
