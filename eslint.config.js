/*
 * Sets the lint rules and, through them, the layering of src/app: each folder in rooms may import
 * from those after it in the list, not from those before. keepsItsPlace turns one folder and its
 * position into a configuration entry, and rooms.map adds these entries after the general
 * TypeScript rules. Changing the order of rooms therefore changes what may be imported.
 */
import angular from 'angular-eslint';
import { defineConfig } from 'eslint/config';
import tseslint from 'typescript-eslint';

/** From the top down: each imports only those beneath it. */
const rooms = ['shell', 'pages', 'forms', 'widgets', 'pipes', 'services', 'device', 'screen', 'base'];

/**
 * level is the folder's index in rooms, passed by map. For forms it is 2, so imports from
 * ../shell/ and ../pages/ are refused; shell, at 0, has nothing above it.
 */
function keepsItsPlace(room, level) {
  const above = rooms.slice(0, level).map((upper) => ({
    regex: `^(\\.\\./)+${upper}/`,
    message: `${room}/ lies beneath ${upper}/.`,
    // The page table tells Screen each page's parameters and result.
    allowTypeImports: room === 'screen' && upper === 'shell',
  }));
  // Matches a folder whose file has the same name, such as ../home/home; ../home/outro passes.
  const page = { regex: '^\\.\\./([\\w-]+)/\\1$', message: 'Pages are opened by name.' };
  const index = {
    name: '@ionic/angular',
    allowTypeImports: true,
    message:
      "Import each component from its own path ('@ionic/angular/ion-list'), or all of them come with every page.",
  };
  const patterns = room === 'pages' ? [...above, page] : above;
  const refusal = {
    regex: '/base/replies$',
    importNames: ['refuseEmpty'],
    message: 'What counts as a "no" is settled by the operation, in its client.',
  };
  // Adds to an array made afresh in this call, so the other folders' lists are not affected.
  if (room !== 'services') patterns.push(refusal);
  // All restrictions of a folder belong in this one entry: if two entries match a file and set the
  // same rule, the later options replace the earlier ones.
  return {
    files: [`src/app/${room}/**/*.ts`],
    rules: { '@typescript-eslint/no-restricted-imports': ['error', { paths: [index], patterns }] },
  };
}

export default defineConfig(
  { ignores: ['dist', '.angular', '.institution', '.output', 'native'] },
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended, angular.configs.tsRecommended],
    languageOptions: { parserOptions: { projectService: true } },
    processor: angular.processInlineTemplates,
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      'no-restricted-properties': [
        'error',
        { property: 'markAllAsTouched', message: 'checkForm() also brings the message into sight.' },
      ],
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@angular-eslint/component-class-suffix': 'off',
      '@angular-eslint/component-selector': 'off',
    },
  },
  ...rooms.map(keepsItsPlace),
  {
    // Bodies arrive as the application sends them; the handlers check what they need.
    files: ['demo/**'],
    rules: { '@typescript-eslint/no-explicit-any': 'off' },
  },
  {
    files: ['src/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Element[name="iframe"] > :matches(BoundAttribute, TextAttribute)[name=/^src(doc)?$/]',
          message: 'A frame takes its page through [address], which puts it in a sandbox.',
        },
      ],
    },
  },
);
