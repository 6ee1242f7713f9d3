// `ng build`: Angular's own build (the target "compile" in angular.json), then two changes to what it wrote
// that make the first start much quicker. docs/start-up.md has the figures.
import { createBuilder } from '@angular-devkit/architect';
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { resolve } from 'node:path';

export default createBuilder(async (options, context) => {
  const { project, configuration } = context.target;
  const compile = { project, target: 'compile', configuration };
  // What was not asked for is undefined here, which would undo the settings of the target.
  const asked = Object.fromEntries(Object.entries(options).filter(([, value]) => value != null));
  const run = await context.scheduleTarget(compile, asked);
  const result = await run.result;
  await run.stop();
  if (result.success) {
    const { outputPath } = { ...(await context.getTargetOptions(compile)), ...asked };
    const folder = resolve(context.workspaceRoot, outputPath, 'browser');
    await edit(`${folder}/index.html`, showStartScreenBeforeStyles);
    const main = (await readdir(folder)).find((name) => /^main.*\.js$/.test(name));
    await edit(`${folder}/${main}`, compileAhead);
  }
  return result;
});

async function edit(file, change) {
  await writeFile(file, change(await readFile(file, 'utf8')));
}

/**
 * A page shows nothing before the styles in its head have arrived. Behind the start screen they hold up only
 * the app: they are asked for without being used, and main.ts puts them to use. They stay where they are,
 * for the widgets' own styles must come after them.
 */
function showStartScreenBeforeStyles(html) {
  const [styles] = /<link rel="stylesheet"[^>]*>/.exec(html);
  const [script] = /<script src="main[^>]*><\/script>/.exec(html);
  const preload = styles.replace('rel="stylesheet"', 'rel="preload" as="style"');
  return html.replace(script, '').replace(styles, `${script}${preload}`);
}

/**
 * Chromium, and so Android's web view, compiles a function when it is first called, which holds up the start.
 * This comment has it compile the file while it arrives, beside the main thread. Source maps count lines, so
 * a file with one stays as it is.
 */
function compileAhead(script) {
  return script.includes('//# sourceMappingURL=')
    ? script
    : `//# allFunctionsCalledOnLoad\n${script}`;
}
