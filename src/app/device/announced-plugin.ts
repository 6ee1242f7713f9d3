/**
 * For outside services that a browser doesn't have: its window hears of each call as an event of this name,
 * with the call and its options, so that the journeys can read along. No call answers anything.
 */
export function announcedPlugin<Plugin extends object>(event: string): Plugin {
  const tell = (call: string) => async (options?: object) => {
    window.dispatchEvent(new CustomEvent(event, { detail: { call, ...options } }));
  };
  // Whoever awaits the plugin itself asks for "then".
  return new Proxy({} as Plugin, {
    get: (_, call) => (typeof call === 'string' && call !== 'then' ? tell(call) : undefined),
  });
}
