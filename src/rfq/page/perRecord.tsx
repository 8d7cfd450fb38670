import type { ComponentType } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'

/**
 * Going to a screen that is open returns to it, as from a notification over it. Of another record, which `idOf` names,
 * the page then starts anew: what was loaded and typed for the one before does not belong to it.
 */
export const perRecord = <Params,>(
  idOf: (params: Params) => string | undefined,
  Screen: ComponentType<ScreenProps<Params>>,
) =>
  function PerRecord(props: ScreenProps<Params>) {
    return <Screen key={idOf(props.route.params)} {...props} />
  }
