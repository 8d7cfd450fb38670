import { Check, type Fault } from '@/components/forms/Check'
import { FormStore } from '@/components/forms/FormStore'

/** The form of one line of a quotation. */
export abstract class LineStore<Line> extends FormStore {
  protected abstract findFault(): Fault | undefined
  protected abstract get line(): Line

  /** The line, or nothing after a toast. */
  submit() {
    return this.check(new Check(() => this.findFault())) ? this.line : undefined
  }

  protected text(key: string) {
    return String(this.get(key) ?? '')
  }
}
