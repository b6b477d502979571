import type { ChatSendMessage } from '@/lib/records';

/**
 * What the visitor has said until the room says it back. A connection may be dead for a while before anybody notices:
 * what it took along goes out again over the next one.
 */
export class Outbox {
  /** Oldest first, as the room says it back. */
  private underway: ChatSendMessage[] = [];
  private stranded: ChatSendMessage[] = [];

  /** `post` says whether a frame has gone out. */
  constructor(private post: (frame: string) => boolean) {}

  /** Says whether it has gone out. */
  send(message: ChatSendMessage) {
    const isOut = this.post(JSON.stringify(message));
    if (isOut) this.underway.push(message);
    return isOut;
  }

  /** For what the visitor can't send again: it waits until it can go out. */
  sendLater(message: ChatSendMessage) {
    if (!this.send(message)) this.stranded.push(message);
  }

  /** The room has said back a message of this kind. */
  arrive(kind: number) {
    for (const messages of [this.stranded, this.underway]) {
      const place = messages.findIndex(({ type }) => type === kind);
      if (place >= 0) return void messages.splice(place, 1);
    }
  }

  /** The service has heard all that was sent so far, and keeps silent about the rest. */
  settle() {
    this.underway = [];
  }

  strand() {
    this.stranded.push(...this.underway.splice(0));
  }

  sendStranded() {
    for (const message of this.stranded.splice(0)) this.sendLater(message);
  }

  /** Empties the outbox, and returns the messages that may not have arrived. */
  clear() {
    this.strand();
    return this.stranded.splice(0);
  }
}
