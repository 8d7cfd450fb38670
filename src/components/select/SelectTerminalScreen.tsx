/*
 * Loads the terminals of one port and offers them in a `SelectionBody`, which reports the choice
 * and goes back.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { placesApi, type Terminal } from '@/core/api/places'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SelectionBody } from './SelectionBody'

/**
 * Applies when the route names no port. It is text because numbers above 2^53 cannot hold every
 * integer exactly.
 */
const DEFAULT_PORT = '196036294671859008'

export interface TerminalParams {
  portId?: string
  naviCbfun?(terminal: Terminal): void
}

/** The terminals of a port. */
export default observer(function SelectTerminalScreen({
  navigation,
  route,
}: ScreenProps<TerminalParams | undefined>) {
  const { portId = DEFAULT_PORT, naviCbfun } = route.params ?? {}
  // Undefined until a list arrives, so the "no result" text does not show during loading.
  const [terminals, setTerminals] = useState<Terminal[]>()
  useEffect(() => {
    void placesApi.getTerminalList({ portId }).then(({ data }) => {
      if (Array.isArray(data)) setTerminals(data)
    })
  }, [portId])
  return (
    <SelectionBody
      title={translate('terminals')}
      navigation={navigation}
      rows={terminals}
      textOf={({ terminalName }) => terminalName}
      onSelect={(terminal) => naviCbfun?.(terminal)}
    />
  )
})
