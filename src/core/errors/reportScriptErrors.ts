import { UsageReporter } from '@/core/reports/UsageReporter'
import { getJSExceptionHandler, setJSExceptionHandler } from './errorHandler'

/** Counts the script errors that nothing else caught; what happens to them otherwise stays as it was. */
export function reportScriptErrors() {
  const before = getJSExceptionHandler()
  setJSExceptionHandler((error, isFatal) => {
    UsageReporter.onScriptError(error, isFatal)
    before(error, isFatal)
  })
}
