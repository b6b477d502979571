import { createConnection } from '@/platform/webrtc';

import type { GatewayHandle, Jsep } from './MediaGateway';

/** From here on down it is silent. */
const SILENCE = -50;

/** The sound that a handle of the gateway carries, in one direction. */
export class MediaConnection {
  private readonly peer = createConnection();
  private sender?: RTCRtpSender;

  /** Calls back when the sound has lost its way for good. */
  constructor(handle: GatewayHandle, onLost: () => void, onTrack?: (track: MediaStreamTrack) => void) {
    this.peer.onicecandidate = ({ candidate }) =>
      void handle.trickle(candidate && candidate.toJSON()).catch(error => console.warn('A way was lost:', error));
    this.peer.onconnectionstatechange = () => {
      if (this.peer.connectionState === 'failed') onLost();
    };
    this.peer.ontrack = ({ track }) => onTrack?.(track);
  }

  /** Offers to send a track and to receive nothing. */
  async offer(track: MediaStreamTrack, stream: MediaStream) {
    this.sender = this.peer.addTransceiver(track, { direction: 'sendonly', streams: [stream] }).sender;
    return this.describe(await this.peer.createOffer());
  }

  /** Sends another track from now on, or nothing; the connection stays as it is. */
  async change(track: MediaStreamTrack | null) {
    await this.sender?.replaceTrack(track);
  }

  accept(answer: Jsep) {
    return this.peer.setRemoteDescription(answer);
  }

  /** Takes what is offered, and sends nothing. */
  async answer(offer: Jsep) {
    await this.peer.setRemoteDescription(offer);
    return this.describe(await this.peer.createAnswer());
  }

  /** How loud it is, from 0 to 1. */
  async level() {
    let level = 0;
    (await this.peer.getStats()).forEach(report => {
      const isSound = report.kind === 'audio' && (report.type === 'media-source' || report.type === 'inbound-rtp');
      if (isSound) level = Math.max(level, Number(report.audioLevel) || 0);
    });
    return loudness(20 * Math.log10(level));
  }

  close() {
    this.peer.close();
  }

  private async describe(description: RTCSessionDescriptionInit) {
    await this.peer.setLocalDescription(description);
    return { type: description.type, sdp: description.sdp } as Jsep;
  }
}

/** Decibels, of which full volume has none, on a scale from 0 to 1. */
export const loudness = (decibels: number) => Math.min(1, Math.max(0, (decibels - SILENCE) / -SILENCE));
