// The home screen opens without the list of all screens, which is much longer than itself.
import '@/styles/screens.scss'

export { default } from './home.vue'
