/** Rewards that were asked for and whose answer is lost: the state that comes next tells whether the server has paid. */
interface Claim {
  isPaid(): boolean
  tell(isPaid: boolean): void
}

export class LostClaims {
  private claims: Claim[] = []

  add(claim: Claim) {
    this.claims.push(claim)
  }

  /** As soon as the feature holds the server's state anew. */
  settle() {
    for (const { isPaid, tell } of this.claims.splice(0)) tell(isPaid())
  }

  forget() {
    this.claims = []
  }
}
