/** Every file here hangs its calls into the services while it loads. A new one only needs its line. */
import './announcements';
import './comments';
import './directories';
import './draws';
import './forums';
import './marks';
import './newspapers';
import './pictures';
import './profile';
import './replays';
import './rewards';
import './search';
import './session';
import './site';
import './wallet';
import './talents';
import './webPages';
