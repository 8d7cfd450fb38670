import { HeaderBar } from '@/components/header/HeaderBar'
import { NavigationService } from '@/core/navigation/NavigationService'

/** Heads a page without a header of its own. */
export const NewsToolbar = ({ title }: { title: string }) => (
  <HeaderBar title={title} navigation={NavigationService} />
)
