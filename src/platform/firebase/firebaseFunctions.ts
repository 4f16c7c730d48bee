/*
 * Calls server functions by name through the lazily loaded SDK, in the configured region, and
 * unwraps the `data` of the answer. Failures become `ServiceError`.
 */
import type { Functions } from '../functions/Functions';
import { lazyKit } from '../lazyKit';
import { type FirebaseConfig, openProject } from './openProject';
import { failAsService } from './toServiceError';

async function load(config: FirebaseConfig) {
  const { functions, project } = await openProject(config);
  return { ...functions, functions: functions.getFunctions(project, config.region) };
}

/** The SDK would send undefined fields as null, which functions refuse. */
const withoutMissing = (request: object): unknown => JSON.parse(JSON.stringify(request));

export function firebaseFunctions(config: FirebaseConfig, loadKit = load): Functions {
  const kit = lazyKit('Functions', () => loadKit(config));
  return {
    // The request passes through JSON first: `{ a: 1, b: undefined }` is sent as `{ a: 1 }`, and a
    // `Date` becomes a string.
    call: (name, request) =>
      failAsService(() =>
        kit.ask(
          async ({ httpsCallable, functions }) =>
            (await httpsCallable(functions, name)(withoutMissing(request))).data,
        ),
      ),
  };
}
