// The home screen opens without the list of all screens, which is much longer than itself.
import '@/styles/families.css'

export { default } from './home.vue'
