import { networkInterfaces } from 'node:os';
import { parseArgs } from 'node:util';

import { createService } from './createService';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4040' },
    /** 0.0.0.0 also accepts requests from phones on the same network. */
    host: { type: 'string', default: '127.0.0.1' },
    app: { type: 'string' },
    bottles: { type: 'string' },
    today: { type: 'string' },
    'other-forms': { type: 'boolean' },
  },
});

/** The IP address of this machine in the local network. */
const networkAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((address) => address?.family === 'IPv4' && !address.internal)?.address;

const hostName = (values.host === '0.0.0.0' && networkAddress()) || 'localhost';

const service = createService({
  app: values.app,
  bottles: values.bottles === undefined ? undefined : Number(values.bottles),
  today: values.today,
  otherForms: values['other-forms'],
});

service
  .listen({ port: Number(values.port), host: values.host })
  .then((address) => console.log(`${address.replace('127.0.0.1', hostName)}/api`))
  .catch((error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
