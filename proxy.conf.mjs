const target = `http://127.0.0.1:${process.env.API_PORT ?? 4301}`;

export default {
  '/api': { target },
  // Outside scripts ship with the deployment; here the sandbox has a stand-in.
  '/assets/scripts': { target, rewrite: () => '/api/_sandbox/aggregator/widget.js' },
};
