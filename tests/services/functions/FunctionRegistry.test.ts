/*
 * Checks what happens when the same person sends a request again with the same requestId. The
 * handler takes its answers from a queue, one per call, so the number of its calls tells whether a
 * reply was produced anew or repeated.
 */
import { ServiceError } from '@/platform/ServiceError';
import { Clock } from '../../../services/Clock';
import { DocumentStore } from '../../../services/database/DocumentStore';
import { FunctionRegistry } from '../../../services/functions/FunctionRegistry';

test('a repeat gets the first reply, which is stored together with the effect, and refusals are forgotten', async () => {
  const clock = new Clock();
  const store = new DocumentStore(clock);
  const functions = new FunctionRegistry(store, clock);
  // The throw and the unsuccessful reply leave nothing stored, so the third call still reaches the
  // handler, and its success is what the fourth gets back.
  const answers: (() => object)[] = [
    () => {
      throw new ServiceError('resource-exhausted', 'Too many at once');
    },
    () => ({ success: false, error: 'Too dear' }),
    () => ({ success: true, inventory: { LAMP: undefined } }),
    () => ({ success: true, inventory: {} }),
  ];
  const buy = jest.fn((_request: object) => answers.shift()?.() as never);
  functions.register({ 'http-postBuyItem': buy });
  const wanted = { id: 'LAMP', unitPrice: 5, quantity: 1 };
  const ask = (uid: string) => functions.call('http-postBuyItem', { ...wanted, requestId: 'one' }, uid);

  await expect(ask('ana')).rejects.toMatchObject({ code: 'resource-exhausted' });
  expect(await ask('ana')).toMatchObject({ error: 'Too dear' });
  expect(store.dump()).toEqual({});
  const reply = ask('ana');
  // Nothing can come in between, since nothing has been awaited.
  expect(Object.keys(store.dump())).toHaveLength(1);
  await reply;
  expect(await ask('ana')).toEqual({ success: true, inventory: {} });
  expect(buy).toHaveBeenCalledTimes(3);
  // The requestId is taken off before the handler sees the request.
  expect(buy.mock.lastCall?.[0]).toEqual(wanted);
  // The same requestId from another person is a new request and uses up the last answer.
  await ask('ben');
  expect(buy).toHaveBeenCalledTimes(4);
});
