/** A phone has the code of all screens; only browsers fetch it piece by piece. */
export function loadScreensPatiently(): void {}
