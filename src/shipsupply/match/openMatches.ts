import { NavigationService } from '@/core/navigation/NavigationService'
import { openShop } from '../order/afterOrder'
import type { MatchListParams } from './MatchLists'

/** The list of matches, with the shop below it. */
export function openMatches(params?: MatchListParams) {
  openShop()
  NavigationService.navigate('MariveSupplyListScreen', params)
}
