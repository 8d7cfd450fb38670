/** A cargo was posted: the lists of own cargoes load again. */
export const POST_CARGO_SUCCESS = 'post_cargo_success'
