import type { StudioConnectionData } from '@/data/studios/contract/StudioConnectionData';
import { decide, mergeStudioReply } from '@/data/studios/studioOrder';
import { SHOWN_OCCUPANTS } from '@/features/studio/engine/public/StudioOccupant';
import { toOccupant } from './occupants';
import type { StudioEffect, StudioInput, StudioScene, StudioSession, StudioStep } from './StudioSession';
import { closePage, receiveDocument, reportEnd } from './studioEnd';
import { greet, receiveMessage, receiveSignal } from './studioMessages';

/** A pure function: the effects it returns are carried out by `LiveStudio`. */
export function advanceStudio(session: StudioSession, input: StudioInput, scene: StudioScene): StudioStep {
  switch (input.type) {
    case 'reply':
      return receiveReply(session, input, scene);
    case 'decided': {
      const reply = mergeStudioReply(scene.studio, input.reply, Number.POSITIVE_INFINITY);
      const studio = decide(scene.studio, { ...reply, ...input.studio });
      return { session, effects: [{ type: 'patch', studio }] };
    }
    case 'message':
      return receiveMessage(session, input.event, scene);
    case 'signal':
      return receiveSignal(session, input.event);
    case 'listeners': {
      const { listeners, moveCount } = input;
      if (!listeners) return { session: { ...session, listing: 'failed' }, effects: [] };
      const isWhole = listeners.length <= SHOWN_OCCUPANTS && listeners.length === scene.studio?.listenerCount;
      const listing = isWhole && moveCount === session.moveCount ? 'certain' : 'uncertain';
      const occupants = listeners.slice(0, SHOWN_OCCUPANTS).map(toOccupant);
      return { session: { ...session, occupants, listing, moves: {} }, effects: [] };
    }
    case 'announced':
      return { session: { ...session, joinedAt: input.timetoken }, effects: [] };
    case 'introduced':
      return greet(session, input, scene);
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
  if (reply.isEnded) {
    const reported = reportEnd(session, scene);
    return { ...reported, effects: [patch, ...reported.effects] };
  }
  return { session, effects: isListOff(session, reply) ? [patch, { type: 'read-listeners' }] : [patch] };
}

/**
 * The backend's count reveals listeners who came or went without a message, as long as the list is short enough
 * to be complete.
 */
function isListOff(
  { listing, occupants }: StudioSession,
  { listenerCount = 0 }: StudioConnectionData,
): boolean {
  if (listing === 'failed') return true;
  if (listing === 'unread' || listenerCount > SHOWN_OCCUPANTS) return false;
  return listing === 'uncertain' || listenerCount !== occupants.filter(({ isEnded }) => !isEnded).length;
}
