import type { Plugin } from 'vite'

/** A stand-in for the platform's servers, on the address of the dev and preview server. */
export const platform = (): Plugin => ({ name: 'platform' })
