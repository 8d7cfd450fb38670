import type { ScreenProps } from '@/core/navigation/NavigationService'
import { AddPaperPage } from './AddPaperPage'
import { TERMS } from './kinds'

export default ({ navigation }: ScreenProps) => <AddPaperPage kind={TERMS} navigation={navigation} />
