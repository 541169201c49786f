import { Hono } from 'hono'

/** Both back ends and the development addresses. */
export const backEnds = new Hono()
