import { createConnection } from '@/platform/webrtc';

import type { GatewayHandle, Jsep } from './MediaGateway';

/** Sound below this counts as silence. */
const SILENT_DECIBELS = -50;

/** The audio connection of a gateway handle, in one direction. */
export class MediaConnection {
  private readonly peer = createConnection();
  private sender?: RTCRtpSender;

  /** Calls `onLost` when the connection has failed for good. */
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

  /** Accepts an offer to receive sound, and sends nothing. */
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

/** Turns decibels (full volume is 0) into a value from 0 to 1. */
export const loudness = (decibels: number) => Math.min(1, Math.max(0, (decibels - SILENT_DECIBELS) / -SILENT_DECIBELS));
