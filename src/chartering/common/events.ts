/** A cargo was posted: whatever shows the own cargoes loads them again. */
export const POST_CARGO_SUCCESS = 'post_cargo_success'
