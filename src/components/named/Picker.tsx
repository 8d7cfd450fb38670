/*
 * Turns a child element into the trigger for a set of wheels. Both pickers hand the wheel options
 * on, wait for the answer, and report it through onOk when there is one.
 */
import { cloneElement, type ReactElement } from 'react'
import { type DateWheelOptions, openDateWheels, openWheels, type WheelOptions } from '../inputs/wheels'

export { ItemStyle, SelectedStyle } from '../inputs/Wheel'

interface Trigger {
  disabled?: boolean
  /** Opens the wheels when it is pressed. */
  children: ReactElement
}

export interface PickerProps<Row> extends WheelOptions<Row>, Trigger {
  onOk(values: unknown[]): void
}

export interface DatePickerProps extends DateWheelOptions, Trigger {
  onOk(date: Date): void
}

/** Gives the child what opens the wheels. */
function opener({ children, disabled }: Trigger, open: () => void) {
  const child = children as ReactElement<{ onPress?(): void; disabled?: boolean }>
  const onPress = () => {
    // The child's own handler still runs, and before the wheels open.
    child.props.onPress?.()
    open()
  }
  // When disabled, the child gets the flag and keeps its own onPress; otherwise a disabled flag of
  // its own stays as it was.
  return cloneElement(child, disabled ? { disabled } : { onPress })
}

/** Wheels that slide up when the child is pressed. */
export function Picker<Row>({ children, disabled, onOk, ...wheels }: PickerProps<Row>) {
  return opener({ children, disabled }, async () => {
    const values = await openWheels(wheels)
    // An empty answer, as after Cancel, leaves the caller's value alone.
    if (values) onOk(values)
  })
}

export function DatePicker({ children, disabled, onOk, ...wheels }: DatePickerProps) {
  return opener({ children, disabled }, async () => {
    const date = await openDateWheels(wheels)
    if (date) onOk(date)
  })
}

export type { DatePickerProps as DatePickerPropsType, PickerProps as PickerPropsType }
export { Picker as PopupPicker }
