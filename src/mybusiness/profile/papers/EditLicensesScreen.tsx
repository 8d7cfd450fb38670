import type { ScreenProps } from '@/core/navigation/NavigationService'
import { LICENCES } from './kinds'
import { PapersPage } from './PapersPage'

export default ({ navigation }: ScreenProps) => <PapersPage kind={LICENCES} navigation={navigation} />
