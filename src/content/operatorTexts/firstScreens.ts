import type { OperatorTexts } from '../operatorTexts';

/** Those of `uiCopy` that sign-in and home show: they spare the start the long file. */
export const texts = {
  'uiCopy.wekaNambaYakoYaSimuKishaIngiaKbf1850': {
    limit: 220,
    sw: 'Weka namba yako ya simu kisha ingia.',
    en: 'Enter your phone number.',
  },
  'uiCopy.nambaIliyosajiliwaItakupelekaKwenyePinNambaMpyaKf1823c': {
    limit: 220,
    sw: 'Namba iliyosajiliwa itakupeleka kwenye PIN. Namba mpya itakupeleka kwenye usajili.',
    en: 'A registered number will take you to PIN entry. A new number will take you to registration.',
  },
  'uiCopy.helpCenterK110158': { limit: 91, sw: 'KITUO CHA MSAADA', en: 'HELP CENTER' },
  'uiCopy.wekaPinKd8fc1b': { limit: 88, sw: 'Weka PIN', en: 'Enter PIN' },
  'uiCopy.bidhaaKd4675d': { limit: 86, sw: 'Bidhaa', en: 'Product' },
  'uiCopy.bonyezaHapaKddbbe9': { limit: 94, sw: '(Bonyeza hapa)', en: '(Tap here)' },
} satisfies OperatorTexts;
