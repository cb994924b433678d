/** Checks the form and the check character (ISO 7064 MOD 11-2) of an 18-character resident identity number. */
const FORM = /^[1-9]\d{5}[1-9]\d{3}(0\d|1[0-2])([0-2]\d|3[01])\d{3}[\dXx]$/
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]
const CHECK_CHARACTERS = '10X98765432'

export function validateIdCard(id: string) {
  if (!FORM.test(id)) return false
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * Number(id[index]), 0)
  return id[17].toUpperCase() === CHECK_CHARACTERS[sum % 11]
}
