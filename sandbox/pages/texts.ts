/*
 * Builds the plain pages of the site, which need no script of their own. The help, agreement and
 * privacy pages are lists of sections that `textPage` lays out; the others put links or pictures
 * straight into `page`. Whatever they fill in goes through `html`, so it appears as text and not
 * as markup.
 */
import { html } from 'hono/html';

import { page } from './page';

/**
 * The first string is the heading and all that follow are paragraphs, so a section can grow
 * without a change to `textPage`.
 */
type Section = [title: string, ...paragraphs: string[]];

const textPage = (title: string, sections: Section[]) =>
  page(
    title,
    html`${sections.map(
      ([heading, ...paragraphs]) =>
        html`<section>
          <h2>${heading}</h2>
          ${paragraphs.map(text => html`<p>${text}</p>`)}
        </section>`,
    )}`,
  );

export const expertHelpPage = () =>
  textPage('高手说明', [
    ['什么是高手', '连续参加预测、成绩稳定的会员可以申请成为高手。高手的推荐会出现在淘料市场，供其他会员参考。'],
    ['成绩怎么算', '每期开奖后十分钟内自动核对，命中、连中和总场次都写在主页上，任何人都不能修改。'],
    ['如何购买推荐', '用积分或星币购买，开奖前随时可看。未命中且标有“包赔”的推荐，会原路退回。'],
    ['请记住', '预测不是承诺。过去的成绩不代表将来的结果。'],
  ]);

export const agreementPage = () =>
  textPage('用户协议', [
    ['服务内容', '星河彩苑提供开奖信息、图纸浏览和社区交流，不销售彩票，也不代购、不投注。'],
    ['您的账号', '一个手机号对应一个账号。请保管好密码，不要转借他人。'],
    ['社区规则', '请友善发言，不发布广告、联系方式和违法内容。违反规则的内容会被删除，严重者停用账号。'],
    ['内容与责任', '会员发布的预测只代表个人看法。您根据这些内容作出的决定，由您自己负责。'],
    ['年龄要求', '未满十八周岁请勿使用本应用。'],
  ]);

export const privacyPage = () =>
  textPage('隐私政策', [
    ['我们保存什么', '您的手机号、昵称、头像，以及您在社区里发布的内容。密码只以摘要的形式保存。'],
    ['为什么保存', '用来登录、找回账号，并让您在换手机后仍能看到自己的收藏和记录。'],
    ['我们不做什么', '不读取您的通讯录，不出售您的资料。保存图片时才会请求相册权限。'],
    ['您的权利', '您可以随时修改资料，也可以联系客服注销账号，相关资料会一并删除。'],
  ]);

/**
 * Label and path, listed in this order by `indexPage`. The paths of the statistics, formula and
 * search pages are also written in those pages' calls of `lotteryMenu`, so a change must be made
 * in both places.
 */
const PAGES = [
  ['资讯统计', '/statistic/sio'],
  ['AI公式', '/statistic/formula'],
  ['工具宝箱', '/toolbox'],
  ['查询助手', '/consultation'],
  ['高手说明', '/expert/help'],
  ['在线客服', '/chat'],
] as const;

export const indexPage = () =>
  page('公式与工具', html`${PAGES.map(([name, path]) => html`<section><a href="${path}">${name} ›</a></section>`)}`);

/** The gallery is a screen of the app; whoever comes here with a browser sees a few of its pictures. */
export const beautyPage = (pictures: string[]) =>
  page(
    '美图欣赏',
    html`${pictures.map(address => html`<img src="${address}" alt="" style="width: 100%; border-radius: 12px" />`)}`,
  );

/** Stands in for the sites that adverts and directories lead to. */
export const partnerPage = (name: string, logo: string) =>
  page(
    name,
    html`<section style="text-align: center">
      <img src="${logo}" alt="" width="120" style="border-radius: 24px" />
      <p>您已离开星河彩苑，来到“${name}”。</p>
    </section>`,
  );
