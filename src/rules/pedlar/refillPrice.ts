/** The diamonds for the next refill of energy, after so many today. Beyond the list the last price stays. */
export function refillPrice(prices: readonly number[], times: number) {
  return prices[Math.min(times, prices.length - 1)] ?? 0
}
