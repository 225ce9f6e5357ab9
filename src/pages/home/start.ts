import '@/styles/screens.scss'

export { default } from './home.vue'
