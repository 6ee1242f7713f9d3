const target = `http://127.0.0.1:${process.env.API_PORT ?? 4301}`;

/** A connection that the sandbox cuts ends in the browser too; by itself the proxy would leave it open. */
const passOnCuts = (proxy) =>
  proxy.on('proxyRes', (reply, _, response) =>
    reply.on('close', () => reply.complete || response.destroy()),
  );

export default {
  '/api': { target, configure: passOnCuts },
  // Outside scripts ship with the deployment; here the sandbox has a stand-in.
  '/assets/scripts': { target, rewrite: () => '/api/_sandbox/aggregator/widget.js' },
};
