/** In a browser a press takes the focus when it begins. Answers when it is over, with all that it leads to. */
export const pressOver = () =>
  new Promise<void>((resolve) => {
    const end = () => setTimeout(resolve)
    if (document.querySelector(':active')) addEventListener('mouseup', end, { once: true, capture: true })
    else end()
  })
