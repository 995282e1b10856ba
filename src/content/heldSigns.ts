/** French has a space before these signs and inside its quotation marks; no line may break there. */
export const holdSigns = (text: string) => text.replace(/ (?=[?!:;»])|(?<=«) /g, '\u00A0');
