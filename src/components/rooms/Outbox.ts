import type { ChatSendMessage } from '@/lib/records';

/**
 * Keeps the visitor's messages until the room sends them back. A connection may be dead before anybody notices, so
 * unconfirmed messages are sent again over the next one.
 */
export class Outbox {
  /** Oldest first: the room sends them back in this order. */
  private unconfirmed: ChatSendMessage[] = [];
  private toResend: ChatSendMessage[] = [];

  /** `post` returns whether a frame was sent. */
  constructor(private post: (frame: string) => boolean) {}

  /** Returns whether it was sent. */
  send(message: ChatSendMessage) {
    const isOut = this.post(JSON.stringify(message));
    if (isOut) this.unconfirmed.push(message);
    return isOut;
  }

  /** Sends a message, or keeps it until there is a connection. For messages that the visitor can't easily repeat. */
  sendLater(message: ChatSendMessage) {
    if (!this.send(message)) this.toResend.push(message);
  }

  /** The room has sent back a message of this kind: the oldest one has arrived. */
  confirm(kind: number) {
    for (const messages of [this.toResend, this.unconfirmed]) {
      const place = messages.findIndex(({ type }) => type === kind);
      if (place >= 0) return void messages.splice(place, 1);
    }
  }

  /** A heartbeat was answered: the service has received all earlier messages, also those it doesn't send back. */
  forgetUnconfirmed() {
    this.unconfirmed = [];
  }

  handleConnectionLost() {
    this.toResend.push(...this.unconfirmed.splice(0));
  }

  resend() {
    for (const message of this.toResend.splice(0)) this.sendLater(message);
  }

  /** Removes and returns the messages that may not have arrived. */
  clear() {
    this.handleConnectionLost();
    return this.toResend.splice(0);
  }
}
