// `ng build`: Angular's own build (the target "compile" in angular.json) with four changes that make the
// first start much quicker. docs/start-up.md has the figures.
import { createBuilder } from '@angular-devkit/architect';
import { buildApplication } from '@angular/build';
import { createHash } from 'node:crypto';
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { dirname, resolve } from 'node:path';

export default createBuilder(async (options, context) => {
  const { project, configuration } = context.target;
  const compile = { project, target: 'compile', configuration };
  // What was not asked for is undefined here, which would undo the settings of the target.
  const asked = Object.fromEntries(Object.entries(options).filter(([, value]) => value != null));
  const settings = await context.validateOptions(
    { ...(await context.getTargetOptions(compile)), ...asked },
    await context.getBuilderNameForTarget(compile),
  );
  const additions = {
    codePlugins: [keepObjectSpread, bundleIonApp],
    indexHtmlTransformer: async (html) => showStartScreenBeforeStyles(html),
  };
  const [result] = await Array.fromAsync(buildApplication(settings, context, additions));
  if (result.success) {
    await compileAhead(resolve(context.workspaceRoot, settings.outputPath, 'browser'));
  }
  return result;
});

/**
 * Angular replaces `{ ...object }` by a function of its own, for the sake of older browsers' speed. In today's
 * ones that is what costs time: NgRx copies thousands of fields while the app starts.
 */
const keepObjectSpread = {
  name: 'keep-object-spread',
  setup: ({ initialOptions }) => {
    initialOptions.supported['object-rest-spread'] = true;
  },
};

/**
 * `ion-app` asks for its parts when it has started, in a file each: taps, focus, keyboard, back button. Every start
 * needs them, and each is smaller than its request. So they come with the app, all but those of some phones.
 * A new version of Ionic may ask in other words: then the build fails.
 */
const bundleIonApp = {
  name: 'bundle-ion-app',
  setup(build) {
    const namespace = 'ion-app'; // where Angular's own plugin doesn't look
    let bundled = 0;
    build.onResolve({ filter: /\bion-app\.js$/ }, async ({ path, pluginData, ...from }) => {
      if (pluginData !== namespace) {
        const found = await build.resolve(path, { ...from, pluginData: namespace });
        return { ...found, path: 'ion-app', namespace, pluginData: found.path };
      }
    });
    build.onLoad({ filter: /./, namespace }, async ({ pluginData: file }) => {
      const imports = [];
      const script = (await readFile(file, 'utf8')).replace(
        /\bimport\(("[^"]+")\)(?!\.then\(\(?\w+=>\w+\.start(InputShims|StatusTap)\b)/g,
        (_, part) => `Promise.resolve(part${imports.push(part)})`,
      );
      const heads = imports.map((part, i) => `import * as part${i + 1} from ${part};`);
      bundled = imports.length;
      return { contents: heads.join('') + script, resolveDir: dirname(file) };
    });
    build.onEnd(() => {
      if (bundled !== 4) {
        const text = `bundleIonApp in tools/build/quick-start.mjs found ${bundled} parts of ion-app, not 4. Adapt it to this version of Ionic.`;
        return { errors: [{ text }] };
      }
    });
  },
};

/**
 * A page shows nothing before the styles in its head have arrived. Behind the start screen they hold up only
 * the app: they are asked for at once, but put to use when the start screen has shown, while the script still
 * loads. They stay where they are, for the widgets' own styles must come after them.
 */
function showStartScreenBeforeStyles(html) {
  const [styles] = /<link rel="stylesheet"[^>]*>/.exec(html);
  const [script] = /<script src="main[^>]*><\/script>/.exec(html);
  const preload = styles.replace('rel="stylesheet"', 'rel="preload" as="style"');
  const useStyles =
    `new PerformanceObserver(()=>document.querySelector('link[rel="preload"]')` +
    `?.setAttribute("rel","stylesheet")).observe({type:"paint",buffered:true})`;
  const hash = createHash('sha256').update(useStyles).digest('base64');
  return html
    .replace(script, '')
    .replace(styles, () => `${script}${preload}<script>${useStyles}</script>`)
    .replace("default-src 'self';", (policy) => `${policy} script-src 'self' 'sha256-${hash}';`);
}

/**
 * Chromium, and so Android's web view, compiles a function when it is first called, which holds up the start.
 * This comment has it compile the file while it arrives, beside the main thread. Source maps count lines, so
 * a file with one stays as it is.
 */
async function compileAhead(folder) {
  const main = (await readdir(folder)).find((name) => /^main.*\.js$/.test(name));
  const script = await readFile(`${folder}/${main}`, 'utf8');
  if (!script.includes('//# sourceMappingURL=')) {
    await writeFile(`${folder}/${main}`, `//# allFunctionsCalledOnLoad\n${script}`);
  }
}
