import { makeAutoObservable, observable, when } from 'mobx'
import { createContext, type ReactNode, use } from 'react'
import { Keyboard } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { forgetAtSignOut } from '@/core/user/userData'
import { rememberFocus } from '@/platform/focus'

export interface OverlayHandle {
  readonly isOpen: boolean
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
  /** Before the code of the layers has come, nothing is to be seen, and the screen below is not blocked. */
  isDrawn = false
  /** To what was focused before it opened. */
  readonly giveFocusBack = rememberFocus()

  constructor(
    readonly id: number,
    public content: ReactNode,
    public options: OverlayOptions,
    /** Held by a screen with `visible`, which alone decides when it closes. */
    readonly isHeld: boolean,
    /** The key of the route that it was opened from: it is covered with that screen, and goes with it. */
    readonly owner?: string,
  ) {
    makeAutoObservable(
      this,
      { content: observable.ref, options: observable.ref, giveFocusBack: false },
      { autoBind: true },
    )
  }

  update(content: ReactNode, options: OverlayOptions) {
    this.content = content
    this.options = options
  }

  appear() {
    this.isDrawn = true
  }

  close() {
    if (!this.isOpen) return
    this.isOpen = false
    if (!this.isHeld) this.options.onClose?.()
  }

  /** Closes it, or asks the screen that holds it to. */
  dismiss() {
    if (!this.isOpen) return
    if (this.isHeld) this.options.onClose?.()
    else this.close()
  }

  back() {
    const { back = 'close' } = this.options
    if (typeof back === 'function') back()
    else if (back === 'close') this.dismiss()
  }

  /** It cannot be drawn, so it must not stand before what can. */
  fail() {
    this.dismiss()
    this.isOpen = false
  }
}

class LayerStack {
  layers: Layer[] = []
  /** The keys of the open screens, the lowest first. */
  private routes: string[] = []
  private lastId = 0

  constructor() {
    makeAutoObservable<this, 'routes' | 'lastId'>(
      this,
      { layers: observable.shallow, routes: observable.ref, lastId: false },
      { autoBind: true },
    )
  }

  /** Those over the screen on top. */
  get open() {
    return this.layers.filter((layer) => layer.isOpen && !this.isCovered(layer))
  }

  isCovered({ owner }: Layer) {
    return owner !== undefined && this.routes.length > 0 && owner !== this.routes.at(-1)
  }

  add(content: ReactNode, options: OverlayOptions, isHeld: boolean, owner?: string) {
    const layer = new Layer(++this.lastId, content, options, isHeld, owner)
    Keyboard.dismiss()
    this.followRoutes()
    this.layers.push(layer)
    return layer
  }

  followRoutes() {
    this.routes = NavigationService.getRouteKeys()
    // While the navigator is only being built, it knows none.
    if (this.routes.length === 0) return
    for (const layer of [...this.layers])
      if (layer.owner !== undefined && !this.routes.includes(layer.owner)) layer.dismiss()
  }

  closeCalled() {
    for (const layer of [...this.layers]) if (!layer.isHeld) layer.close()
  }

  drop(layer: Layer) {
    this.layers = this.layers.filter((other) => other !== layer)
  }
}

export const stack = new LayerStack()

forgetAtSignOut(stack.closeCalled)

/** An alert or a sheet lies above the page. It may be about what stands there, which must not change meanwhile. */
export const isPageCovered = () => alerts.open.length + stack.open.length > 0
export const untilUncovered = async () => (isPageCovered() ? when(() => !isPageCovered()) : undefined)

/** The owner of the overlay around the component, which is that of every overlay within it. */
export const Owner = createContext<string | undefined>(undefined)

export const Appearance = createContext<SharedValue<number> | undefined>(undefined)

/** From 0 to 1 while the overlay around the component opens, and back while it closes. */
export const useAppearance = () => use(Appearance)

/** What lies behind the top overlay is out of reach for screen readers, and in a browser for the Tab key. */
export const behind = (isBehind: boolean) => ({ 'aria-hidden': isBehind, inert: isBehind })
