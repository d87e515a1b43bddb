// Every text that the application shows has its wording in the other languages.
import assert from 'node:assert/strict';
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import ts from 'typescript';
import { todos as daPlataforma } from '../demo/textos.ts';
import { textos as nossos } from '../src/textos.ts';
import { root } from '../tools/institution.ts';

const todos = { ...daPlataforma, ...nossos };

/** Calls whose texts are keys, and the properties and attributes that hold them. */
const calls = /^(instant|toast|alert|confirm|prompt|choose|during|reading|save|Recusa|recusar)$/;
/**
 * Matched against the name of a property or class field, wherever it stands in the code.
 */
const properties = /^(label|rotulo|titulo|vazia|text|title|message|messages|mensagens|yes|no)$/;

/**
 * Walks the syntax tree of a file and gathers the literals that stand where a text is expected. A
 * text may be gathered twice; the test removes repetitions at the end.
 */
function textsOfCode(file: string, source: string) {
  const texts: string[] = [];
  // Takes the texts out of one value. Of a condition it follows both outcomes but not the
  // question, so aberto ? 'Fechar' : 'Abrir' gives two texts; of an object it follows the values
  // and not the keys. A template with ${} in it gives nothing.
  const collect = (node: ts.Node) => {
    if (ts.isStringLiteralLike(node)) texts.push(node.text);
    else if (ts.isConditionalExpression(node)) [node.whenTrue, node.whenFalse].forEach(collect);
    else if (ts.isObjectLiteralExpression(node)) {
      for (const property of node.properties) if (ts.isPropertyAssignment(property)) collect(property.initializer);
    }
  };
  const visit = (node: ts.Node) => {
    if (ts.isCallExpression(node) || ts.isNewExpression(node)) {
      // The last name counts: for this.avisos.toast('Salvo') that is toast, and for new
      // Recusa('Não') it is Recusa.
      const called = ts.isPropertyAccessExpression(node.expression) ? node.expression.name : node.expression;
      // Object arguments are passed over here, because visit reaches their properties later and
      // judges each by its name. In alert({ title: 'Aviso', id: 'Casa' }) only 'Aviso' is taken.
      if (calls.test(called.getText()))
        node.arguments?.forEach((argument) => ts.isObjectLiteralExpression(argument) || collect(argument));
    }
    if ((ts.isPropertyAssignment(node) || ts.isPropertyDeclaration(node)) && properties.test(node.name.getText())) {
      if (node.initializer) collect(node.initializer);
    }
    if (
      ts.isPropertyAssignment(node) &&
      node.name.getText() === 'template' &&
      ts.isStringLiteralLike(node.initializer)
    ) {
      texts.push(...textsOfTemplate(node.initializer.text));
    }
    node.forEachChild(visit);
  };
  // The last argument sets the parent links, which getText() needs to find the source of a node.
  visit(ts.createSourceFile(file, source, ts.ScriptTarget.Latest, true));
  return texts;
}

function textsOfTemplate(template: string) {
  // Plain attributes only: the space must come right before the name, so label="Nome" gives Nome,
  // while [label]="nome" holds an expression and is left to the loop below.
  const texts = [...template.matchAll(/\s(?:titulo|label|botao|sucesso|texto)="([^"]+)"/g)].map(([, text]) => text!);
  for (const [expression] of template.matchAll(/\{\{[^}]*\}\}|="[^"]*"/g)) {
    // Keeps an expression only if it is translated, concerns messages, or sets the message of a
    // required field.
    if (!/\|\s*translate|messages/.test(expression) && !/required:/.test(expression)) continue;
    // What is only compared with is no text.
    const shown = expression.replace(/[!=]==?\s*'[^']*'/g, '');
    // With the comparison gone, {{ (modo === 'novo' ? 'Criar' : 'Salvar') | translate }} leaves
    // Criar and Salvar. The second replacement undoes escapes, so that \' becomes a plain
    // apostrophe as in the key.
    texts.push(...[...shown.matchAll(/'((?:[^'\\]|\\.)*)'/g)].map(([, text]) => text!.replace(/\\(.)/g, '$1')));
  }
  return texts;
}

test('every text has its English, Spanish and Italian wording', () => {
  const missing = globSync(['src/app/**/*.{ts,html}', 'demo/**/*.ts'], { cwd: root })
    .filter((file) => !file.endsWith('.spec.ts') && !/\/textos[\w-]*\.ts$/.test(file))
    .flatMap((file) => {
      const source = readFileSync(join(root, file), 'utf8');
      const texts = file.endsWith('.html') ? textsOfTemplate(source) : textsOfCode(file, source);
      // Names, numbers, codes and styles are no texts; nor are the institution's words, written {termo}.
      return texts
        .map((text) => text.replace(/\{\w+\}/g, ''))
        .filter((text) => /^[\p{Lu}*]/u.test(text) && !/^[A-Z0-9_]+_[A-Z0-9_]+$/.test(text) && !(text in todos))
        .map((text) => `${file}: ${text}`);
    });
  assert.deepEqual([...new Set(missing)], []);
  // An entry must have exactly three wordings, none of them empty.
  const empty = Object.entries(todos).filter(
    ([, wordings]) => wordings.length !== 3 || wordings.some((wording) => !wording),
  );
  assert.deepEqual(empty, []);
});

test('a text of the application’s own has no second home in demo/', () => {
  assert.deepEqual(
    Object.keys(nossos).filter((text) => text in daPlataforma),
    [],
  );
});

test('the application’s own texts are in alphabetical order', () => {
  // Compares as Portuguese does, where Á sorts beside A; plain string comparison would put it
  // after Z.
  const { compare } = new Intl.Collator('pt');
  // Comparing each text with the one before it is enough to prove the whole order. The first has
  // none before it, so index 0 ends the condition at once.
  const misplaced = Object.keys(nossos).flatMap((text, i, texts) =>
    i && compare(texts[i - 1]!, text) > 0 ? [`"${text}" belongs before "${texts[i - 1]}"`] : [],
  );
  assert.deepEqual(misplaced, []);
});
