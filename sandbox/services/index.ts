/** Every file here hangs its calls into the services while it loads. A new one only needs its line. */
import './announcements';
import './directories';
import './draws';
import './forums';
import './marks';
import './newspapers';
import './ownContent';
import './people';
import './pictures';
import './profile';
import './replays';
import './session';
import './site';
import './talents';
import './webPages';
