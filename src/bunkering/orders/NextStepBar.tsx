import { observer } from 'mobx-react-lite'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { NextStep } from './OrderCard'

/** Somebody has to do something about it. */
export const isUnderWay = ({ status }: { status: string }) => 'OQUAV'.includes(status)

/** The button of an order's card, for pages that a chat or a notice opens without its list. */
export const NextStepBar = observer(function NextStepBar({ title, link }: NextStep) {
  if (!title || !link) return null
  return <BottomButtonBar title={translate(title)} onPress={() => NavigationService.open(link)} />
})
