type Payload = Record<string, unknown>

const listen = (name: string, listener: (payload: Payload) => void) => {
  const hear = (event: Event) => listener((event as CustomEvent<Payload>).detail)
  window.addEventListener(name, hear)
  return () => window.removeEventListener(name, hear)
}

/** A browser gets no notifications; the page's own events "pushReceived" and "pushOpened" play their part. */
export const push = {
  isGranted: async () => false,
  register: async (): Promise<string | undefined> => undefined,
  onReceived: (listener: () => void) => listen('pushReceived', listener),
  onOpened: (listener: (payload: Payload) => void) => listen('pushOpened', listener),
  clear: async () => {},
}
