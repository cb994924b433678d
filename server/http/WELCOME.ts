/** The notice that players read until somebody puts a `notice.txt` into the data folder. */
export const WELCOME = `亲爱的村民，欢迎回家！
老屋还在，田地荒了些，乡亲们都盼着你把村子重新热闹起来。

【第一次来】
点“新人注册”就能进村，不用手机号，也不用花一分钱。

【记好密码】
村子保存在这台服务器上，下次用同一个账号登录就能回来。密码忘了没法找回。

【有话想说】
有问题或好主意，请点登录页的“反馈”。
留言会交给这台服务器的管理员。

愿你的日子红红火火！
——村委会`
