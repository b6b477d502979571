const expo = require('eslint-config-expo/flat');
const globals = require('globals');

const missingObserver = require('./scripts/missingObserver');

/** The app has its own component for each of these. Only that component may use the platform's. */
const replaced = [
  [['Text', 'TextInput'], 'Text and TextInput of @/ui: they ignore the system font size'],
  [
    ['Pressable', 'TouchableOpacity', 'TouchableHighlight', 'TouchableWithoutFeedback', 'Button'],
    'Touchable or Button of @/ui/buttons: they dim, and answer on a fingertip’s area',
  ],
  [['ActivityIndicator'], 'Spinner of @/ui: it has the app’s colour'],
  [['Modal'], 'Dialog, Sheet or Modal of @/ui/dialogs: they are as wide as the app'],
].map(([importNames, instead]) => ({ name: 'react-native', importNames, message: `Use ${instead}.` }));

/**
 * Only plain function components get a new effect event with each drawing. Elsewhere the first one stays, with the
 * values that it saw.
 */
const staleEffectEvent = {
  selector:
    ':matches(CallExpression[callee.name=/^(observer|memo)$/], [id.name=/^use[A-Z]/]) CallExpression[callee.name="useEffectEvent"]',
  message: 'It goes stale in observers, in memo and in hooks that they use. Pass the effect what it needs.',
};

/** The app's build drops a class field without a value, so mobx never sees it. */
const unseenField = {
  selector:
    'ClassBody:has(CallExpression[callee.name=/^make(Auto)?Observable$/]) > PropertyDefinition[value=null][optional=true]',
  message: 'Nobody would hear of its changes. Give it a value, if only undefined.',
};

module.exports = [
  ...expo,
  { ignores: ['dist*', 'node_modules', '.expo', 'android'] },
  {
    files: ['**/*.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: __dirname } },
    rules: {
      'no-restricted-imports': ['error', { paths: replaced }],
      'no-restricted-syntax': ['error', staleEffectEvent, unseenField],
      '@typescript-eslint/no-explicit-any': 'error',
      // Code that doesn't wait for a promise says so with `void`, after its errors were caught.
      '@typescript-eslint/no-floating-promises': 'error',
      'import/no-unresolved': 'off',
      'react/display-name': 'off',
      // Screens load their data in effects, and set their "loading" state there.
      'react-hooks/set-state-in-effect': 'off',
    },
  },
  {
    files: ['src/**/*.tsx'],
    plugins: { app: { rules: { 'missing-observer': missingObserver } } },
    rules: { 'app/missing-observer': 'error' },
  },
  { files: ['scripts/**', 'e2e/**', '*.js'], languageOptions: { globals: globals.node } },
  {
    files: [
      'src/platform/**',
      'src/ui/{Text,TextInput,Spinner}.tsx',
      'src/ui/buttons/Touchable.tsx',
      'src/ui/dialogs/Modal.tsx',
      'scripts/**',
    ],
    rules: { 'no-restricted-imports': 'off' },
  },
];
