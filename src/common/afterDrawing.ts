/** Lets the screen that is being drawn appear first. Answers how to call it off. */
export function afterDrawing(run: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(run)
  })
  return () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  }
}

/** For `lazy`: what the first drawing can do without does not even load before it. */
export const whenDrawn =
  <Module>(load: () => Promise<Module>) =>
  async () => {
    await new Promise<void>((resolve) => afterDrawing(resolve))
    return load()
  }
