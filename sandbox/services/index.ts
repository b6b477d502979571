/** Every file here hangs its calls into the services while it loads. A new one only needs its line. */
import './announcements';
import './directories';
import './draws';
import './forums';
import './market';
import './marks';
import './newspapers';
import './people';
import './pictures';
import './profile';
import './replays';
import './rewards';
import './session';
import './site';
import './talents';
import './webPages';
