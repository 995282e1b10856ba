/** A phone has all screens in one bundle; only browsers fetch them one by one. */
export function warmScreens(): void {}
