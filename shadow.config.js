/**
 * Lints with Expo's rules, and makes shadowed names errors in TypeScript.
 */
const expo = require('/work/wt/names/node_modules/eslint-config-expo/flat');
module.exports=[...expo,{files:['**/*.ts','**/*.tsx'],rules:{'@typescript-eslint/no-shadow':'error','object-shorthand':'error','no-useless-rename':'error'}}];
