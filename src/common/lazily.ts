import { type ComponentType, createElement, lazy, useState } from 'react'
import { patiently } from './patiently'

/** Stays what it is while it is drawn: another component would begin anew. */
function Chosen<Props extends object>({
  choose,
  props,
}: {
  choose: () => ComponentType<Props>
  props: Props
}) {
  const [Component] = useState(choose)
  return createElement(Component, props)
}

/**
 * A component whose code loads when it is first drawn, or before that by `fetch`. What is there already is drawn at once:
 * after React's own `lazy` nothing would show for 300 ms, however quick the code came.
 */
export function lazily<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let loaded: ComponentType<Props> | undefined
  const fetch = async () => {
    const module = await load()
    loaded = module.default
    return module
  }
  const Awaited: ComponentType<Props> = lazy(patiently(fetch))
  const choose = () => loaded ?? Awaited
  return Object.assign((props: Props) => createElement(Chosen<Props>, { choose, props }), { fetch })
}
