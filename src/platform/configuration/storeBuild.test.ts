const build = (variables: Record<string, string>) => {
  const { env } = process;
  process.env = { ...env, ...variables };
  try {
    jest.isolateModules(() => jest.requireActual('../../../app.config'));
  } finally {
    process.env = env;
  }
};

const LIVE = { QV_STORE: '1', QV_SERVICE: 'https://live.example.com', QV_DOMAIN: 'example.com' };

it.each([
  [{ ...LIVE, QV_DOMAIN: '' }, 'service: domain'],
  [{ ...LIVE, QV_EDGE_URL: 'http://localhost:4040/share' }, 'service: edgeUrl'],
  [{ ...LIVE, QV_API_BASE_URI: '' }, 'service: apiBaseURI'],
  [{ QV_STORE: '1' }, /apiBaseURI.*domain.*iterableApiUrl/],
])('refuses a store build without a domain, or with a missing or local URL: %j', (variables, names) => {
  expect(() => build(variables)).toThrow(names);
});

it('builds for a store with all URLs set, and otherwise for the local service', () => {
  expect(() => build(LIVE)).not.toThrow();
  expect(() => build({})).not.toThrow();
});
