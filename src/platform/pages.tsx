import { Fragment } from 'react'

/** Phones keep a page as it is while another one covers it, and draw none of it. */
export const pageOptions = {}
export const Page = Fragment
