import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** What the customer chose on another page: in the store, or in the navigation state without a default. */
const choice = /selectSelected\w+|getCurrentNavigationStateValue(<[^(]*>)?\(\s*'\w+',?\s*\)/;

const read = (file) => (existsSync(file) ? readFileSync(file, 'utf8') : '');

/** With the services beside it, through which the pages of one road share the choice. */
function sourcesOf(page) {
  const text = read(page);
  const services = [...text.matchAll(/from '(\.\/[\w-]+\.service)'/g)];
  return [
    text,
    ...services.map(([, service]) => read(join(dirname(page), `${service}.ts`))),
  ].join();
}

const asksFirst = ({ type, properties }) =>
  type === 'ObjectExpression' && properties.some(({ key }) => key?.name === 'canActivate');

/** An announcement of the bank may open any page. One that needs a choice would be empty, or never end. */
export const needsChoice = {
  create: ({ filename, report, sourceCode }) => ({
    'Property[key.name="loadComponent"] ImportExpression'(node) {
      const page = join(dirname(filename), `${node.source.value}.ts`);
      const [found] = sourcesOf(page).match(choice) || [];
      if (found && !sourceCode.getAncestors(node).some(asksFirst)) {
        const message = `The page reads ${found}: name what it needs, canActivate: [needsChoice(…)].`;
        report({ node, message });
      }
    },
  }),
};
