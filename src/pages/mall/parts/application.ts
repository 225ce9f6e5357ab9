/** What a merchant writes who wants to join the mall. */
export interface Application {
  consultId?: string
  projectName: string
  consultUser: string
  consultTelephone: string
  projectContext: string
  pointContext: string
  consultRemakes: string
}
