import type { ScreenProps } from '@/core/navigation/NavigationService'
import { AddPaperPage } from './AddPaperPage'
import { LICENCES } from './kinds'

export default ({ navigation }: ScreenProps) => <AddPaperPage kind={LICENCES} navigation={navigation} />
