// What every screen but the login may use. It comes before their own sheets, which win.
import '@/styles/families.css'
import type { Component } from 'vue'

const files = import.meta.glob<{ default: Component }>(['./*/*.vue', '!./account/login.vue', '!./home/home.vue'])
const byName = new Map(Object.entries(files).map(([path, load]) => [path.replace(/.*\/|\.vue$/g, ''), load]))

/** The file that is named as the screen. This list grows with each of them, so it stays out of the start-up code. */
export const screenFile = (name = '') => byName.get(name)!()
