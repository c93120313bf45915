import { readdirSync } from 'node:fs'
import { defineConfig } from 'oxlint'

const LAYERS = ['assets', 'styles', 'corekit', 'services', 'session', 'components', 'shell']
const FEATURES = readdirSync(new URL('src', import.meta.url), { withFileTypes: true })
  .filter(entry => entry.isDirectory() && !LAYERS.includes(entry.name))
  .map(({ name }) => name)
/** What pure rules need of the framework layer, without its controls and requests. */
const RULES = '!@/corekit/format'
const below = (...folders) => folders.map(folder => `@/${folder}/**`)

/** In their place stand our own, which guard against double taps, follow the back key and come with the first use. */
const WINDOWS = 'Dialog Toast Modal ActionSheet Popup CenterPopup Popover Dropdown'.split(' ')
const PICKERS = 'Picker CascadePicker DatePicker CalendarPicker'.split(' ')
const kitControls = {
  name: 'antd-mobile',
  importNames: ['Button', 'Input', ...WINDOWS, ...PICKERS],
  message: "Take what '@/corekit' has for it, such as Button, InputRow, alert, toast, Popup, Popover or Picker.",
}

/** All that some files must not import stands in one entry, since a later one would replace it. */
const restrict = (files, paths, ...patterns) => ({
  files,
  rules: { 'typescript/no-restricted-imports': ['error', { paths, patterns }] },
})

/** Nothing imports upward: corekit, services, session, components, features, shell. */
const layer = (folder, forbidden, message) =>
  restrict([`src/${folder}/**`], folder === 'corekit' ? [] : [kitControls], { group: forbidden, message })

export default defineConfig({
  plugins: ['typescript', 'import', 'react', 'unicorn', 'oxc', 'promise'],
  categories: { correctness: 'error', suspicious: 'error' },
  options: { typeAware: true },
  ignorePatterns: ['dist'],
  rules: {
    'typescript/no-explicit-any': 'error',
    'import/no-cycle': ['error', { ignoreTypes: true }],
    'no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
    'react/react-in-jsx-scope': 'off',
    'import/no-unassigned-import': 'off',
    'typescript/no-unsafe-type-assertion': 'off',
    // It takes the assertion that gives an empty first state its type for a needless one.
    'typescript/no-unnecessary-type-assertion': 'off',
    'typescript/consistent-return': 'off',
    'typescript/no-unnecessary-type-parameters': 'off',
    // The host calls `onload` and its like as functions on the window.
    'unicorn/prefer-add-event-listener': 'off',
    'no-underscore-dangle': 'off',
    'no-shadow': 'off',
    'unicorn/no-array-sort': 'off',
    'unicorn/no-array-reverse': 'off',
    'unicorn/no-useless-spread': 'off',
    'unicorn/no-thenable': 'off',
    'unicorn/consistent-function-scoping': 'off',
    'promise/always-return': 'off',
  },
  overrides: [
    layer(
      'corekit',
      ['@/**'],
      'The framework layer knows nothing of the park, and imports its own files, not its face.',
    ),
    layer(
      'services',
      below('corekit', 'session', 'components', 'shell', ...FEATURES),
      'Services stand on the framework layer alone.',
    ),
    layer(
      'session',
      [...below('corekit', 'components', 'shell', ...FEATURES), RULES],
      'Who the person is depends on no page.',
    ),
    layer(
      'components',
      [...below('corekit', 'shell', ...FEATURES), RULES],
      'What many features share knows none of them.',
    ),
    restrict(
      FEATURES.map(feature => `src/${feature}/**`),
      [kitControls],
      {
        group: [...below('corekit', 'shell'), RULES],
        message: "Features import from '@/corekit', and never from the shell.",
      },
      {
        // An exception counts for the other groups as well, so each names its folder.
        group: FEATURES.flatMap(feature => [`@/${feature}/**`, `!@/${feature}/**/*outes`, `!@/${feature}/**/*.model`]),
        allowTypeImports: true,
        message: 'Another feature is reached through its routes, its models and its types.',
      },
    ),
    restrict(['src/shell/**', 'src/main.tsx', 'dev/samples/**'], [kitControls]),
    // Here not even types go in a circle.
    { files: ['dev/**', 'src/corekit/**'], rules: { 'import/no-cycle': ['error', { ignoreTypes: false }] } },
    // The route builders of the features contain each other.
    { files: ['src/**/*outes.tsx'], rules: { 'import/no-cycle': 'off' } },
  ],
})
