import js from '@eslint/js'
import stylistic from '@stylistic/eslint-plugin'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

/** Which imports a folder may not have: they point down only, from the screens to the shared pieces to the core. */
const below = (files, ...group) => ({
  files,
  rules: { 'no-restricted-imports': ['error', { patterns: [{ group, message: 'Imports point down only: pages, components, core. What two features need is a component.' }] }] },
})

export default ts.config(
  { ignores: ['dist', 'node_modules', 'src/components.d.ts', 'public', 'test-results', 'playwright-report'] },
  js.configs.recommended,
  ts.configs.recommended,
  vue.configs['flat/recommended'],
  stylistic.configs.customize({ indent: 2, quotes: 'single', semi: false, braceStyle: 'stroustrup', arrowParens: false }),
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: ts.parser } } },
  below(['src/core/**'], '@/components/*', '@/pages/*', '@/spare/*'),
  below(['src/components/**'], '@/pages/*', '@/spare/*'),
  below(['src/pages/*/**'], '@/pages/*', '@/spare/*', '../../*'),
  {
    rules: {
      // A forgotten import would silently be the browser's own.
      'no-restricted-globals': ['error', 'alert', 'confirm', 'prompt', 'name', 'status', 'event', 'open', 'close', 'stop', 'back', 'push'],
      // Requests never fail towards their caller, so no promise needs to be silenced.
      'no-restricted-syntax': ['error', { selector: 'ExpressionStatement > UnaryExpression[operator="void"] > CallExpression[callee.type="Identifier"]', message: 'A call can stand alone.' }],
      'no-undef': 'off', // the type check does it, and knows the globals
      '@typescript-eslint/no-explicit-any': 'off', // records of the servers
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_', caughtErrors: 'none' }],
      '@stylistic/quote-props': ['error', 'as-needed'],
      '@stylistic/max-statements-per-line': 'off',
      '@stylistic/operator-linebreak': ['error', 'before', { overrides: { '=': 'after' } }],
      '@stylistic/multiline-ternary': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/component-definition-name-casing': 'off',
      // Beside a `const banner` the tag <banner> would silently be that variable.
      'vue/component-name-in-template-casing': ['error', 'PascalCase', { registeredComponentsOnly: false, ignores: ['/^van-/', 'component', 'slot', 'template'] }],
      'vue/require-default-prop': 'off',
      'vue/no-v-html': 'error', // only RichText may, behind its cleaner
      'vue/max-attributes-per-line': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/html-self-closing': ['error', { html: { void: 'never', normal: 'never', component: 'always' } }],
      'vue/attribute-hyphenation': ['error', 'always'],
      'vue/v-on-event-hyphenation': 'off',
      'vue/prop-name-casing': 'off',
    },
  },
)
