import { defineStore } from 'pinia'
import { push } from './navigation'
import { $sessionStorage } from './storage'

export interface UserRecord { id: string, nickname?: string, qq?: string, username?: string, type?: string, [field: string]: any }

export const useSession = defineStore('session', {
  state: () => ({ token: $sessionStorage.get<string>('token') ?? '', user: null as UserRecord | null }),
  actions: { end() { this.token = '' } },
})
export function login() { void push({ name: 'login' }) }
export function getToken() {
  const { token } = useSession()
  if (!token)
    login()
  return token
}
