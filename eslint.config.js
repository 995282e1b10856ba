/**
 * Sets the lint rules of the project: Expo's set first, then entries that tighten or loosen rules
 * for certain folders. Two rules are written here as visitors of the syntax tree, one about moving
 * or asking a person after an `await`, the other about texts that must follow a change of
 * language. The `vumaro` plugin carries them to routes and components; the first is switched on
 * for both folders, the second for routes alone.
 */
const expo = require('eslint-config-expo/flat');

const backEnd = { group: ['**/backend/**'], message: 'The app never reads the local back end.' };
const queryLibrary = { group: ['@tanstack/*'], message: 'Read through useScreenQuery or useScreenPages.' };

/**
 * Forbids one name, not the package: other imports from `react-native` still pass.
 */
const namelessSpinner = {
  name: 'react-native',
  importNames: ['ActivityIndicator'],
  message: 'Spinner has a name for screen readers.',
};

/**
 * Matched by name alone, wherever the function comes from. A new helper that navigates or opens an
 * alert is checked only once its name stands here.
 */
const MOVES_AND_QUESTIONS = [
  'instantPush',
  'instantReplace',
  'instantBack',
  'instantBackOr',
  'tell',
  'showAlert',
  'confirm',
  'refuse',
];

/**
 * Gives 'tell' for `tell()` and 'push' for `router.push()`. Anything that is not a call, such as
 * the `promise` in `await promise`, gives undefined and therefore counts as a wait.
 */
const calledName = ({ callee }) => callee?.name ?? callee?.property?.name;

/** Nobody is moved, told or asked after a wait who may have left meanwhile. */
const nothingAfterWait = {
  create(context) {
    // A stack with one entry for each function around the current node, true once that function
    // has waited. A nested function starts with false again, which is why a call inside a function
    // that is returned after the wait passes.
    const waits = [];
    return {
      ':function': () => waits.push(false),
      ':function:exit': () => waits.pop(),
      // A question holds the person until it is answered.
      'AwaitExpression:exit': ({ argument }) => {
        // Marked when the `await` is left, so in `await tell()` the call itself still passes and
        // only what follows is reported. Awaiting `confirm` sets no mark, but does not clear an
        // earlier one either.
        if (calledName(argument) !== 'confirm') waits[waits.length - 1] = true;
      },
      CallExpression(node) {
        // Goes by the order in the source, not by branches: an `await` inside an `if` also marks
        // the calls that come after that `if`.
        if (!waits.at(-1) || !MOVES_AND_QUESTIONS.includes(calledName(node))) return;
        const message =
          'The person may have left during the wait: return this as a function from `useAction`.';
        context.report({ node, message });
      },
    };
  },
};

const FOLLOWING_LANGUAGE = ['useLocalizedCopyRevision', 'useContentConfig'];

/** Texts that are on the screen while the language changes change with it. */
const textsFollowLanguage = {
  create(context) {
    // Keeps the first text of the file as the place to report, so a file gets one message however
    // many texts it has.
    let text = null;
    let follows = false;
    return {
      CallExpression(node) {
        if (calledName(node) === 'localizedCopy') text ??= node;
        if (FOLLOWING_LANGUAGE.includes(calledName(node))) follows = true;
      },
      'Program:exit'() {
        // Decided at the end of the file, because the hook may stand before or after the text. One
        // call of either hook anywhere in the file is enough for all its texts.
        if (!text || follows) return;
        const message =
          'This text would stay in the old language: call `useLocalizedCopyRevision()` in the screen.';
        context.report({ node: text, message });
      },
    };
  },
};

/** A text belongs to the language of the moment in which it is asked for. */
const textKeptForever = {
  selector: "CallExpression[callee.name='localizedCopy']:not(:function CallExpression)",
  message: 'This text would stay in the first language: ask for it in the function that shows it.',
};

// The order matters: where several entries match a file, the last one that sets a rule replaces
// its options as a whole and does not merge them. An exception must therefore repeat the limits it
// keeps: `Spinner.tsx` lists `backEnd` and `queryLibrary` again and loses only the ban on
// `ActivityIndicator`, while `queryClient.ts` keeps `backEnd` alone. The entry for `src/rules`
// uses the TypeScript variant of the import rule, a rule with another name, so the general limits
// for `src` stay in force beside it.
module.exports = [
  ...expo,
  // By name: the resolver takes a folder with brackets in its path for a pattern.
  { settings: { 'import/resolver': { typescript: { project: 'tsconfig.json' } } } },
  { ignores: ['dist/**', 'node_modules/**', '.expo/**', '.cache/**', 'android/**'] },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      'no-console': 'error',
    },
  },
  {
    files: ['src/**/*.tsx', 'src/**/*.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: ':function > BlockStatement > ReturnStatement ~ FunctionDeclaration',
          message:
            'The React Compiler drops a function that is declared after the return. Declare it before.',
        },
        textKeptForever,
      ],
    },
  },
  {
    files: ['src/routes/**', 'src/components/**'],
    plugins: {
      vumaro: {
        rules: { 'nothing-after-wait': nothingAfterWait, 'texts-follow-language': textsFollowLanguage },
      },
    },
    rules: { 'vumaro/nothing-after-wait': 'error' },
  },
  { files: ['src/routes/**'], rules: { 'vumaro/texts-follow-language': 'error' } },
  { files: ['backend/**', 'scripts/**', 'e2e/**'], rules: { 'no-console': 'off' } },
  {
    files: ['backend/core/**', 'backend/shared/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [{ group: ['**/areas/**'], message: 'Areas use this folder, not the other way round.' }],
        },
      ],
    },
  },
  {
    files: ['backend/areas/**'],
    ignores: ['backend/areas/index.ts', '**/*.test.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        { patterns: [{ group: ['./*'], message: 'What several areas need lies in shared/.' }] },
      ],
    },
  },
  // A test that starts the app anew loads its modules anew, and one that stays in one language may keep a text.
  {
    files: ['**/*.test.ts', '**/*.test.tsx'],
    rules: { '@typescript-eslint/no-require-imports': 'off', 'no-restricted-syntax': 'off' },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    rules: {
      'no-restricted-imports': ['error', { patterns: [backEnd, queryLibrary], paths: [namelessSpinner] }],
    },
  },
  {
    files: ['src/api/core/queryClient.ts', 'src/hooks/useScreenQuery.ts', 'src/hooks/useScreenPages.ts'],
    rules: {
      'no-restricted-imports': ['error', { patterns: [backEnd] }],
    },
  },
  {
    files: ['src/components/Spinner.tsx', 'src/components/SuspenseFallback.tsx'],
    rules: { 'no-restricted-imports': ['error', { patterns: [backEnd, queryLibrary] }] },
  },
  {
    files: ['src/rules/**/*.ts'],
    ignores: ['**/*.test.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: [
                '@/api/*',
                '@/content/*',
                '@/platform/*',
                '@/providers/*',
                '@/hooks/*',
                '@/components/*',
                '@/theme*',
              ],
              allowTypeImports: true,
              message: 'Rules decide from what they are given.',
            },
          ],
        },
      ],
    },
  },
];
