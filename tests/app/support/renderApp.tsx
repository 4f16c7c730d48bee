/*
 * Sets up what a component of the signed-in app needs around it: data, services, the user's record
 * and a host for sheets. `startData` runs first, and the services it leaves in place are then
 * extended with mocks, some of which are returned for checks. `settle` advances fake timers
 * asynchronously, so promises get their turn between them.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { installServices, type Services, services } from '@/base/services';
import { type MeRecord, userDefault } from '@/data/users/contract/MeRecord';
import { MeContextProvider } from '@/data/users/MeContext';
import type { DocumentData } from '@/platform/database/Database';
import { ANIMATION_DURATION_MS } from '@/ui/sheets/BaseSheet';
import { OverlayHost } from '@/ui/sheets/OverlayHost';
import { startData } from '../../data/support/startData';

/**
 * With `never` as the parameter, a test can pass functions for requests of different types.
 */
type Answers = Record<string, (request: never) => unknown>;

/** Renders a part of the signed-in app on an in-memory database and the given server functions. */
export function renderApp(
  ui: ReactElement,
  answers: Answers = {},
  me: Partial<MeRecord> = {},
  documents: Record<string, DocumentData> = {},
) {
  const data = startData(documents, me);
  // A function without an answer, or whose answer is null or undefined, gives an empty object.
  data.call.mockImplementation(async (name, request) => answers[name]?.(request) ?? {});
  const notifications = { setBadgeCount: jest.fn(async () => undefined) };
  const analytics = { track: jest.fn() };
  const attribution = { track: jest.fn() };
  installServices({ ...services(), analytics, attribution, notifications, voice: {} } as unknown as Services);
  // The same `me` went to `startData`, so the context and the data agree on the fields a test
  // sets.
  const record = { ...userDefault, uid: 'me', ...me };
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={data.queryClient}>
      <MeContextProvider me={record}>
        <OverlayHost>{children}</OverlayHost>
      </MeContextProvider>
    </QueryClientProvider>
  );
  return { ...data, analytics, notifications, ...render(ui, { wrapper }) };
}

/** Lets answers arrive and sheets open or close; needs fake timers. */
export const settle = () => act(() => jest.advanceTimersByTimeAsync(2 * ANIMATION_DURATION_MS));
