/** Whether rows out of view may be let go of. */
export const letsRowsGo: boolean = true;
