/**
 * Passes each logged event to every collector registered at that moment; with none, it goes
 * nowhere.
 */
export interface AnalyticsEvent {
  name: string
  params?: object
}

type Collector = (event: AnalyticsEvent) => unknown

const collectors = new Set<Collector>()

/** What users do, for whoever collects it. */
export const analytics = {
  async logEvent(name: string, params?: object) {
    // One collector that fails makes the whole call reject.
    await Promise.all([...collectors].map((collect) => collect({ name, params })))
  },

  collect(collector: Collector) {
    collectors.add(collector)
    return () => {
      collectors.delete(collector)
    }
  },
}
