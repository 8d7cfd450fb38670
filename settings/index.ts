import type { Deployment } from './Deployment'

/** The chosen stage. In a bundle, the stage's own file stands in the place of this one: the others stay out of it. */
export const { deployment }: { deployment: Deployment } = require(require('../scripts/stage').file)
