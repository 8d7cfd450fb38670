/** The bare input: no label, no frame. */
export { TextBox as SyncTextInput, type TextBoxProps as SyncTextInputProps } from '../inputs/TextBox'
