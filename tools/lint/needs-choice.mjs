import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** What the customer chose on another page: in the store, or in the navigation state without a default. */
const choice = /selectSelected\w+|getCurrentNavigationStateValue(<[^(]*>)?\(\s*'\w+',?\s*\)/;

const asksFirst = ({ type, properties }) =>
  type === 'ObjectExpression' && properties.some(({ key }) => key?.name === 'canActivate');

/** An announcement of the bank may open any page. One that needs a choice would be empty, or never end. */
export const needsChoice = {
  create: ({ filename, report, sourceCode }) => ({
    'Property[key.name="loadComponent"] ImportExpression'(node) {
      const page = join(dirname(filename), `${node.source.value}.ts`);
      const [found] = (existsSync(page) && readFileSync(page, 'utf8').match(choice)) || [];
      if (found && !sourceCode.getAncestors(node).some(asksFirst)) {
        const message = `The page reads ${found}: name what it needs, canActivate: [needsChoice(…)].`;
        report({ node, message });
      }
    },
  }),
};
