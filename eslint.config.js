const expo = require('eslint-config-expo/flat');
const globals = require('globals');

const ownText = {
  name: 'react-native',
  importNames: ['Text', 'TextInput'],
  message: 'Use Text and TextInput of @/ui/Text and @/ui/TextInput: they ignore the system font size.',
};

module.exports = [
  ...expo,
  { ignores: ['dist*', 'node_modules', '.expo', 'android'] },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      'no-restricted-imports': ['error', { paths: [ownText] }],
      '@typescript-eslint/no-explicit-any': 'error',
      'import/no-unresolved': 'off',
      'react/display-name': 'off',
      // Screens ask for their data in effects and say there that they are asking.
      'react-hooks/set-state-in-effect': 'off',
    },
  },
  { files: ['scripts/**', 'e2e/**', '*.js'], languageOptions: { globals: globals.node } },
  { files: ['src/ui/Text.tsx', 'src/ui/TextInput.tsx'], rules: { 'no-restricted-imports': 'off' } },
];
