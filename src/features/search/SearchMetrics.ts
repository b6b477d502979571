/** Answers that came the same way: how many, and how long they took in milliseconds. */
class Answers {
  count = 0;
  average = 0;
  last?: number;

  add(time: number) {
    this.count++;
    this.average += (time - this.average) / this.count;
    this.last = time;
  }
}

const REPORT_EVERY = 10;

/** Measures how much time the search cache saves. Developers see it if they let the app's log through. */
export class SearchMetrics {
  private cached = new Answers();
  private asked = new Answers();

  add(isCached: boolean, since: number) {
    (isCached ? this.cached : this.asked).add(performance.now() - since);
    if ((this.cached.count + this.asked.count) % REPORT_EVERY === 0) this.log();
  }

  private log() {
    const { cached, asked } = this;
    const total = cached.count + asked.count;
    const share = ((100 * cached.count) / total).toFixed(2);
    console.log(`Of ${total} searches, ${share}% were answered from the cache.`, { cached, asked });
  }
}
