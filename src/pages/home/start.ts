// The home screen opens without the list of all screens, which is much longer than itself.
import '@/styles/families.css'
import { askEarly } from './parts/openBanner'

export { default } from './home.vue'

/** What takes longest is on its way before the screen is built. */
export const begin = askEarly
