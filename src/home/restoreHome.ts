import { loadKeptBanners } from '@/components/banners/BannerStore'
import { HomeMyTasksStore } from './tasks/HomeMyTasksStore'

/** The first screen opens with what it showed last, also without a network. */
export const restoreHome = () => Promise.all([loadKeptBanners(), HomeMyTasksStore.restore()])
