/*
 * Sets up linting for the app, its templates and the end-to-end tests, and enforces the
 * architecture through import rules. The list of layers is the source for both the forbidden
 * import paths and the order of import statements, so a change to it alters both. The feature
 * folders are read from disk when the configuration loads, which gives a new one its own zone
 * without an edit here.
 */
import { readdirSync } from 'node:fs';
import angular from 'angular-eslint';
import prettier from 'eslint-config-prettier';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import { importX } from 'eslint-plugin-import-x';
import tseslint from 'typescript-eslint';
import * as ngrx from '@ngrx/eslint-plugin';
import { needsChoice } from './tools/lint/needs-choice.mjs';

/**
 * Relative to the working directory for readdirSync, so linting has to start in the project root.
 */
const app = './src/app/';
/**
 * Runs from lowest to highest, and the position decides what is forbidden: design-system may
 * import data but not features, shell or gallery. Shell is allowed to use gallery, which leaves
 * its list of forbidden folders empty, and the filter at the end of zones drops such entries. A
 * new folder under src/app has to be put in its right place here to be covered.
 */
const layers = ['core', 'device', 'data', 'design-system', 'features', 'shell', 'gallery'];

// Imports point up this list only; a feature shows widgets of another through its public-widgets.ts.
const zones = [
  ...layers.slice(0, -1).map((layer, i) => ({
    target: app + layer,
    from: layers
      .slice(i + 1)
      .filter((higher) => !(layer === 'shell' && higher === 'gallery'))
      .map((higher) => app + higher),
    message: `${layer} is below that folder.`,
  })),
  ...readdirSync(`${app}features`).map((feature) => ({
    target: `${app}features/${feature}`,
    from: `${app}features/!(${feature})/**/*`,
    except: ['**/public-widgets.ts'],
    message:
      'Features share data/ and open pages by key; widgets of another come from public-widgets.ts.',
  })),
].filter(({ from }) => from.length > 0);

/**
 * Takes the configurations from the default export if the plugin has one, otherwise from the
 * module namespace, so either module form works.
 */
const ngrxConfigs = (ngrx.default ?? ngrx).configs;

/**
 * An entry with nothing but ignores applies to the whole run, while ignores next to files narrow
 * just that entry: spec files escape the import ban on Angular and Ionic, but keep the general
 * rules for src. Several entries can match one file, so a routes file gets the general rules, the
 * ban and needs-choice together.
 */
export default tseslint.config(
  { ignores: ['dist', '.angular', 'coverage', 'tools/artwork', 'src/assets'] },
  {
    files: ['src/**/*.ts'],
    extends: [
      tseslint.configs.recommended,
      tseslint.configs.stylistic,
      angular.configs.tsRecommended,
      ngrxConfigs.store,
      ngrxConfigs.effects,
      ngrxConfigs.signals,
      ngrxConfigs.operators,
      prettier,
    ],
    processor: angular.processInlineTemplates,
    plugins: { 'import-x': importX },
    settings: {
      'import-x/extensions': ['.ts'],
      'import-x/parsers': { '@typescript-eslint/parser': ['.ts'] },
      'import-x/resolver-next': [createTypeScriptImportResolver({ project: './tsconfig.json' })],
    },
    rules: {
      'import-x/no-restricted-paths': ['error', { zones }],
      'import-x/no-cycle': 'error',
      // Libraries first, then what is ours by its floor.
      'import-x/order': [
        'error',
        {
          groups: [
            ['builtin', 'external'],
            ['parent', 'sibling', 'index'],
          ],
          pathGroups: layers.map((layer) => ({
            pattern: `{..,../..,../../..,../../../..}/${layer}/**`,
            group: 'parent',
            position: 'before',
          })),
        },
      ],
      '@ngrx/prefer-effect-callback-in-block-statement': 'off',
      '@ngrx/signal-store-feature-should-use-generic-type': 'off',
      // The product names many actions that set one thing each.
      '@ngrx/avoid-dispatching-multiple-actions-sequentially': 'off',
      'no-restricted-syntax': [
        'error',
        {
          selector: "CallExpression[callee.name='callEffect'] > Identifier[name='exhaustMap']",
          message: 'It would drop other requests as well: use ignoreRepeats.',
        },
      ],
    },
  },
  {
    // Angular's own modules load with the first screen, with all that any page uses of them.
    files: ['src/app/**/*.ts'],
    ignores: ['**/*.spec.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          name: '@angular/common',
          importNames: [
            'CurrencyPipe',
            'DatePipe',
            'DecimalPipe',
            'I18nPluralPipe',
            'PercentPipe',
            'formatDate',
            'formatNumber',
          ],
          message: 'It would make the start slower: date-fns and core/helpers have formatters.',
        },
        {
          name: '@ionic/angular',
          allowTypeImports: true,
          message: 'It would load every Ionic widget of the app: import from @ionic/angular/ion-….',
        },
      ],
    },
  },
  {
    files: ['src/**/*.routes.ts'],
    plugins: { routes: { rules: { 'needs-choice': needsChoice } } },
    rules: { 'routes/needs-choice': 'error' },
  },
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      '@angular-eslint/template/label-has-associated-control': [
        'error',
        { controlComponents: ['zt-switch-button'] },
      ],
    },
  },
  {
    files: ['sandbox/**/*.ts', 'e2e/**/*.ts'],
    extends: [tseslint.configs.recommended, tseslint.configs.stylistic, prettier],
  },
);
