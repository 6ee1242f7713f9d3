/** The code of the home page arrives while its data does. */
export async function preloadHome(): Promise<void> {
  const [{ homeModules }] = await Promise.all([
    import('./dashboard/home-modules'),
    import('./dashboard/insights-dashboard.page'),
  ]);
  await Promise.all(homeModules.map(({ widget }) => 'load' in widget && widget.load()));
}
