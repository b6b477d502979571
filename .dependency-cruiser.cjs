/** Who may import whom: each layer may import those below it, never those above. */
const layers = ['app', 'features', 'components', 'stores', 'ui', 'services', 'platform', 'lib'];

// The layer rules come from the list itself. As slice(1) drops 'app', index runs one behind a
// layer's place in the list, and slice(0, index + 1) gives just the layers above it: 'features'
// has index 0 and may not import app, 'components' has index 1 and may not import app or features.
// The order of the list is thus the rule, and a new folder under src is held to it only once it is
// listed. In 'features-stand-alone', $1 stands for the folder that the from path has captured, so
// a feature may import its own files.
module.exports = {
  forbidden: [
    ...layers.slice(1).map((layer, index) => ({
      name: `${layer}-imports-no-upper-layer`,
      severity: 'error',
      from: { path: `^src/${layer}/`, pathNot: '\\.test\\.tsx?$' },
      to: { path: `^src/(${layers.slice(0, index + 1).join('|')})/` },
    })),
    {
      name: 'features-stand-alone',
      comment: 'Screens open each other by route name; what two features need moves down a layer.',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/' },
      to: { path: '^src/features/', pathNot: '^src/features/$1/' },
    },
    {
      name: 'no-circles',
      severity: 'error',
      from: {},
      to: { circular: true },
    },
    {
      name: 'app-needs-no-tools',
      comment: 'The app may not use the sandbox, nor what builds and tests it.',
      severity: 'error',
      from: { path: '^src/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^(sandbox|scripts|e2e)/', dependencyTypesNot: ['type-only'] },
    },
    {
      name: 'app-needs-only-listed-packages',
      comment:
        'Not those that only serve development, nor those that merely lie there because another package needs them.',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/testing/|\\.test\\.tsx?$' },
      to: { dependencyTypes: ['npm-dev', 'npm-no-pkg'] },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { extensions: ['.tsx', '.ts', '.android.ts', '.web.ts', '.web.tsx', '.js', '.json'] },
  },
};
