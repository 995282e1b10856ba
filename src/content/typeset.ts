/** French puts a space before these marks, and no line may begin with one of them. */
export const typeset = (text: string, language: string) =>
  language === 'fr' ? text.replace(/ (?=[?!:;%»])/g, '\u00a0') : text;
