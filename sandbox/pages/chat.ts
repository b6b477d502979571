/*
 * Renders a chat page whose conversation runs wholly in the browser: no message is sent to a
 * server. The markup holds a greeting and a fixed form with suggested questions, and `SCRIPT`
 * brings them to life. A typed message and a tapped suggestion both go through `ask`, which shows
 * the question through `say` and, 600 ms later, the reply. `SCRIPT` is declared below `chatPage`,
 * which works because it is read only when the page is built, after the module has loaded.
 */
import { html } from 'hono/html';

import { page } from './page';

/** Customer service: an assistant that knows the questions of every day. */
export const chatPage = () =>
  page(
    '在线客服',
    html`
      <style>
        main {
          padding-bottom: 118px;
        }
        .line {
          display: flex;
          gap: 8px;
          align-items: flex-start;
        }
        .line.own {
          flex-direction: row-reverse;
        }
        .line i {
          flex: none;
          width: 36px;
          height: 36px;
          border-radius: 50%;
          background: #e4f8ea;
          font: 20px/36px sans-serif;
          text-align: center;
        }
        .line p {
          max-width: 76%;
          margin: 0;
          padding: 9px 13px;
          border-radius: 4px 14px 14px;
          background: #fff;
        }
        .line.own p {
          border-radius: 14px 4px 14px 14px;
          background: #d5f5de;
        }
        form {
          position: fixed;
          bottom: 0;
          left: 50%;
          width: 100%;
          max-width: 480px;
          transform: translateX(-50%);
          padding: 8px 12px 12px;
          background: #fff;
          border-top: 1px solid var(--line);
        }
        form nav {
          margin-bottom: 8px;
        }
        form nav a {
          background: #f1f3f5;
          font-size: 13px;
        }
        form div {
          display: flex;
          gap: 8px;
        }
      </style>
      <div class="line">
        <i>🎧</i>
        <p>您好，我是星河彩苑客服小星，7×24 小时在线。请问有什么可以帮您？</p>
      </div>
      <form>
        <nav>
          <a href="#">几点开奖</a><a href="#">忘记密码</a><a href="#">怎么得积分</a><a href="#">备用网址</a
          ><a href="#">转人工</a>
        </nav>
        <div><input name="text" placeholder="请输入您的问题" autocomplete="off" /><button>发送</button></div>
      </form>
    `,
    SCRIPT,
  );

/**
 * The first pattern that matches wins, so the order of `answers` matters: "登录网址" fits both the
 * second and the fourth and gets the answer about passwords. The last two patterns are reached
 * only by what the others leave, and a text that fits none gets the general reply. The suggestions
 * in the form are matched by their own text, so rewording one can change its answer. `say` sets
 * the text through `textContent`, so typed markup appears as letters, and puts each line before
 * the form, which keeps the conversation in order. Blank messages are dropped.
 */
const SCRIPT = `
  var answers = [
    [/开奖|几点|时间/, '澳彩、新澳、台彩、新彩 21:32 开奖，港彩和快乐八 21:30 开奖。首页可以看到倒计时。'],
    [/密码|登录|验证码/, '在登录页点“忘记密码”，用手机验证码就能重新设置。'],
    [/积分|星币|签到/, '每天签到、发帖、点赞都能得到积分，积分可以兑换星币。'],
    [/网址|域名|打不开/, '点首页左上角的“备用网址”，截图保存，随时能找到我们。'],
    [/图|报纸|期/, '首页下方可以按系列、期数和颜色筛选图纸，点开就能看大图。'],
    [/人工|投诉|建议/, '已为您登记，客服专员会尽快联系您，请留意站内消息。'],
  ];
  var form = document.forms[0];
  function say(text, own) {
    var line = document.createElement('div');
    line.className = own ? 'line own' : 'line';
    line.innerHTML = '<i>' + (own ? '🙂' : '🎧') + '</i><p></p>';
    line.lastChild.textContent = text;
    form.before(line);
    line.scrollIntoView({ behavior: 'smooth', block: 'center' });
  }
  function ask(text) {
    if (!text.trim()) return;
    say(text, true);
    var known = answers.find(function (answer) { return answer[0].test(text); });
    setTimeout(function () { say(known ? known[1] : '收到，您可以再说得具体一些吗？也可以点“转人工”。'); }, 600);
  }
  form.addEventListener('submit', function (event) {
    event.preventDefault();
    ask(form.text.value);
    form.text.value = '';
  });
  form.querySelector('nav').addEventListener('click', function (event) {
    event.preventDefault();
    if (event.target.matches('a')) ask(event.target.textContent);
  });
`;
