import { makeAutoObservable, observable } from 'mobx'
import { createContext, type ReactNode, use } from 'react'
import { Keyboard } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'

export interface OverlayHandle {
  /** Closes this overlay only; a second call does nothing. */
  close(): void
}

export interface OverlayOptions {
  /** What the back key does while this is the top overlay: by default it closes. */
  back?: 'close' | 'ignore' | (() => void)
  /** Called when it has closed. An `Overlay` of a screen asks with it to be closed. */
  onClose?: () => void
}

export class Layer implements OverlayHandle {
  isOpen = true

  constructor(
    readonly id: number,
    public content: ReactNode,
    public options: OverlayOptions,
    /** Held by a screen with `visible`, which alone decides when it closes. */
    readonly isHeld: boolean,
  ) {
    makeAutoObservable(this, { content: observable.ref, options: observable.ref }, { autoBind: true })
  }

  update(content: ReactNode, options: OverlayOptions) {
    this.content = content
    this.options = options
  }

  close() {
    if (!this.isOpen) return
    this.isOpen = false
    if (!this.isHeld) this.options.onClose?.()
  }

  back() {
    const { back = 'close', onClose } = this.options
    if (typeof back === 'function') back()
    else if (back === 'close' && this.isHeld) onClose?.()
    else if (back === 'close') this.close()
  }
}

class LayerStack {
  layers: Layer[] = []
  private lastId = 0

  constructor() {
    makeAutoObservable<this, 'lastId'>(
      this,
      { layers: observable.shallow, lastId: false },
      { autoBind: true },
    )
  }

  get open() {
    return this.layers.filter((layer) => layer.isOpen)
  }

  add(content: ReactNode, options: OverlayOptions, isHeld: boolean) {
    Keyboard.dismiss()
    const layer = new Layer(++this.lastId, content, options, isHeld)
    this.layers.push(layer)
    return layer
  }

  drop(layer: Layer) {
    this.layers = this.layers.filter((other) => other !== layer)
  }
}

export const stack = new LayerStack()

export const Appearance = createContext<SharedValue<number> | undefined>(undefined)

/** From 0 to 1 while the overlay around the component opens, and back while it closes. */
export const useAppearance = () => use(Appearance)

/** What lies behind the top overlay is out of reach for screen readers, and in a browser for the Tab key. */
export const behind = (isBehind: boolean) => ({ 'aria-hidden': isBehind, inert: isBehind })
