/** The person has refused what this takes. Whoever refused for good can only give it in the phone's settings. */
export class PermissionMissing extends Error {}
