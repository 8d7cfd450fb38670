import type { ScreenProps } from '@/core/navigation/NavigationService'
import { TERMS } from './kinds'
import { PapersPage } from './PapersPage'

export default ({ navigation }: ScreenProps) => <PapersPage kind={TERMS} navigation={navigation} />
