import { action, makeObservable, observable } from 'mobx'

/** The base of stores that keep these flags themselves. New code: `Loaded`. */
export class LoadStateStore {
  isLoading = false
  isError = false
  isEmpty = false

  constructor() {
    makeObservable(this, {
      isLoading: observable,
      isError: observable,
      isEmpty: observable,
      setLoading: action.bound,
      setError: action.bound,
      setEmpty: action.bound,
      reload: action,
    })
  }

  setLoading(isLoading: boolean) {
    this.isLoading = isLoading
  }

  setError(isError: boolean) {
    this.isError = isError
  }

  setEmpty(isEmpty: boolean) {
    this.isEmpty = isEmpty
  }

  /** Loads again. Each store does it in its own way. */
  reload(): unknown {
    return undefined
  }
}

export { LoadState as LoadingScreenBase } from '../page/LoadState'
