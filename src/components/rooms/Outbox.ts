import type { ChatMessage, ChatSendMessage } from '@/lib/records';
import { kindOf } from '@/lib/roomMessages';

/** A message of the visitor's that may not have arrived. */
type Entry = {
  message: ChatSendMessage;
  /** After so many answered heartbeats the service has certainly received it. 0: it must be sent, perhaps once more. */
  heartbeats: number;
};

/**
 * Keeps the visitor's messages until the service has certainly received them. A connection may be dead before anybody
 * notices, so all others are sent again over the next one.
 */
export class Outbox {
  /** Oldest first. */
  private entries: Entry[] = [];

  /** `post` returns after how many answered heartbeats the frame has arrived, or 0 if it could not be sent. */
  constructor(private post: (frame: string) => number) {}

  /** Returns whether it was sent. */
  send(message: ChatSendMessage) {
    const heartbeats = this.post(JSON.stringify(message));
    if (heartbeats) this.entries.push({ message, heartbeats });
    return heartbeats > 0;
  }

  /** Sends a message, or keeps it until there is a connection. For messages that the visitor can't easily repeat. */
  sendLater(message: ChatSendMessage) {
    if (!this.send(message)) this.entries.push({ message, heartbeats: 0 });
  }

  /** The room has sent back one of the messages. Shared things come back as records: the oldest of their kind is meant. */
  confirm(heard: ChatMessage) {
    const msg = heard.body?.msg;
    const place = this.entries.findIndex(
      ({ message }) => message.type === kindOf(heard) && (typeof msg !== 'string' || message.msg === msg),
    );
    if (place >= 0) this.entries.splice(place, 1);
  }

  /** The service has answered a heartbeat. This also settles messages that it never sends back, such as refused ones. */
  handleHeartbeat() {
    this.entries = this.entries
      .filter(({ heartbeats }) => heartbeats !== 1)
      .map(({ message, heartbeats }) => ({ message, heartbeats: Math.max(0, heartbeats - 1) }));
  }

  handleConnectionLost() {
    this.entries = this.entries.map(({ message }) => ({ message, heartbeats: 0 }));
  }

  resend() {
    const lost = this.entries.filter(({ heartbeats }) => !heartbeats);
    this.entries = this.entries.filter(({ heartbeats }) => heartbeats);
    for (const { message } of lost) this.sendLater(message);
  }

  /** Removes and returns the messages that may not have arrived. */
  clear() {
    return this.entries.splice(0).map(({ message }) => message);
  }
}
