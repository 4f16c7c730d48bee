/*
 * Turns one input about a studio into the next session and a list of effects that are returned,
 * not carried out. Replies, decisions, listener lists and announcements are worked out here, the
 * other inputs by their own handlers. The scene supplies the studio record that patches are merged
 * with, while the session carries occupants and join time from one input to the next.
 */
import { decide, mergeStudioReply } from '@/data/cache/studioOrder';
import type { StudioConnectionData } from '@/data/records/StudioConnectionData';
import { SHOWN_OCCUPANTS, toOccupant } from './occupants';
import type { StudioEffect, StudioInput, StudioScene, StudioSession, StudioStep } from './StudioSession';
import { closePage, receiveDocument, reportEnd } from './studioEnd';
import { receiveMessage, receiveSignal } from './studioMessages';

/** Nothing here waits, stores or sends: the same inputs always lead to the same steps. */
export function advanceStudio(session: StudioSession, input: StudioInput, scene: StudioScene): StudioStep {
  switch (input.type) {
    case 'reply':
      return receiveReply(session, input, scene);
    case 'decided': {
      // The reply is merged first and input.studio spread over it, so where both hold a field the
      // decided value wins.
      const reply = mergeStudioReply(scene.studio, input.reply, Number.POSITIVE_INFINITY);
      const studio = decide(scene.studio, { ...reply, ...input.studio });
      return { session, effects: [{ type: 'patch', studio }] };
    }
    case 'message':
      return receiveMessage(session, input.event, scene);
    case 'signal':
      return receiveSignal(session, input.event);
    case 'listeners':
      return {
        session: { ...session, occupants: input.listeners.map(toOccupant), isListed: true },
        effects: [],
      };
    case 'announced':
      return { session: { ...session, joinedAt: input.timetoken }, effects: [] };
    case 'document':
      return receiveDocument(session, input.document, scene);
    case 'page-closed':
      return closePage(session, scene);
  }
}

function receiveReply(
  session: StudioSession,
  { reply, decisionCount }: Extract<StudioInput, { type: 'reply' }>,
  scene: StudioScene,
): StudioStep {
  const patch: StudioEffect = { type: 'patch', studio: mergeStudioReply(scene.studio, reply, decisionCount) };
  // The reply's own patch comes before the effects of the end, and this branch compares no
  // listener count.
  if (reply.isEnded) {
    const reported = reportEnd(session, scene);
    return { ...reported, effects: [patch, ...reported.effects] };
  }
  return { session, effects: isListOff(session, reply) ? [patch, { type: 'read-listeners' }] : [patch] };
}

/** Whoever came or went while this device wasn't listening shows in the count; a long list is cut, so it can't tell. */
function isListOff(
  { isListed, occupants }: StudioSession,
  { listenerCount = 0 }: StudioConnectionData,
): boolean {
  // Occupants marked isEnded are still in the list but must not count. With four occupants, one of
  // them ended, present is 3: a listenerCount of 3 changes nothing, 4 asks for the list again. A
  // missing count is taken as 0.
  const present = occupants.filter(({ isEnded }) => !isEnded).length;
  return isListed && listenerCount <= SHOWN_OCCUPANTS && listenerCount !== present;
}
