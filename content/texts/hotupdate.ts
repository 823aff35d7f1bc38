import { texts } from './language';

/** Fetching a new version while the game runs. No window shows these yet. */
export default texts({
  updatemsg1: {
    zh: '正在检查更新...',
    ft: '正在檢查更新...',
    en: 'Checking for updates...',
    jp: '更新を確かめています...',
    kr: '업데이트 확인 중...',
  },
  updatemsg2: {
    zh: '配置下载失败',
    ft: '設定檔下載失敗',
    en: 'Could not download the settings',
    jp: '設定を取得できませんでした',
    kr: '설정을 받지 못했어요',
  },
  updatemsg3: {
    zh: '配置解析失败',
    ft: '設定檔讀取失敗',
    en: 'Could not read the settings',
    jp: '設定を読めませんでした',
    kr: '설정을 읽지 못했어요',
  },
  updatemsg4: {
    zh: '发现新版本',
    ft: '發現新版本',
    en: 'New version found',
    jp: '新しい版があります',
    kr: '새 버전이 있어요',
  },
  updatemsg5: {
    zh: '文件下载失败',
    ft: '檔案下載失敗',
    en: 'Could not download a file',
    jp: 'ファイルを取得できませんでした',
    kr: '파일을 받지 못했어요',
  },
  updatemsg6: {
    zh: '已经是最新版本',
    ft: '已經是最新版本',
    en: 'You are up to date',
    jp: '最新の版です',
    kr: '최신 버전이에요',
  },
  updatemsg7: { zh: '更新完成', ft: '更新完成', en: 'Update done', jp: '更新しました', kr: '업데이트했어요' },
  updatemsg8: {
    zh: '更新失败',
    ft: '更新失敗',
    en: 'Update failed',
    jp: '更新できませんでした',
    kr: '업데이트하지 못했어요',
  },
  updatemsg9: {
    zh: '资源有误',
    ft: '資源有誤',
    en: 'A resource is damaged',
    jp: 'データが壊れています',
    kr: '데이터가 깨졌어요',
  },
  updatemsg10: {
    zh: '解压有误',
    ft: '解壓縮有誤',
    en: 'Unpacking failed',
    jp: '展開できませんでした',
    kr: '압축을 풀지 못했어요',
  },
  updatemsg11: {
    zh: '正在更新资源...%{updatePercent}%',
    ft: '正在更新資源...%{updatePercent}%',
    en: 'Updating resources... %{updatePercent}%',
    jp: '更新中...%{updatePercent}%',
    kr: '업데이트 중...%{updatePercent}%',
  },
  updateconfirm: {
    zh: '<size=40>发现新版本，是否更新？\n\n</size>',
    ft: '<size=40>發現新版本，是否更新？\n\n</size>',
    en: '<size=40>New version found, update now? \n\n</size>',
    jp: '<size=40>新しい版があります。更新しますか？\n\n</size>',
    kr: '<size=40>새 버전이 있어요. 업데이트할까요?\n\n</size>',
  },
});
