"""Marks where the lines of a text may end, for languages that don't show it.

Japanese and Chinese have no spaces, and a line that ends inside a word is hard to read. ICU finds most phrases and words,
but stumbles over those that only games use. The marks are zero-width spaces: a text that has one ends its lines nowhere
else. Korean has spaces, yet the common rules would cut its words.
"""
import re

import icu  # Debian's python3-icu

MARK = "\u200b"
UNKNOWN = """ばくだん ください ありがとうございました おためし いただき とび出 とび上 受け取 手に入 にげ回 使い忘れ
書き込み禁止 アップデート後""".split()
LONGEST = 10  # letters, where a phrase has no sign but kana
CHINESE = """保存 連在一起 連不上 通过 关卡 方块 点击 开局 连胜 奖券 拼图 拼出 账号 服务器上 服务器 验证码 页面 主页 进度条 一会儿 过会儿
短片 视频 步数 出击 锦标赛 存钱罐 通行证 礼包 高难 过关 这一关 下一关 哪一关 每五关 再来一次 再试一次 试试
玩不了 抓住 复活节 感恩节 榜首 头像 彩虹球 摩天轮 收集到 得到 走多远 想一想 才算数 算数 变大 带上 长高
写保护 清掉 存好 最适合 一列 一整行 一整列 一整排 两个 通過 關卡 方塊 點擊 開局 連勝 獎券 拼圖 帳號
伺服器上 伺服器 驗證碼 頁面 主頁 進度條 一會兒 過會兒 影片 步數 出擊 錦標賽 存錢筒 撲滿 通行證 禮包 高難
過關 這一關 下一關 哪一關 每五關 再來一次 再試一次 試試 復活節 感恩節 頭像 摩天輪 走多遠 才算數 算數 變大
帶上 長高 寫保護 最適合 兩個
木箱 指南针 圣诞树 小鸟 铅笔盒 保险箱 发射器 沙滩球 两三次 前十名 时机 出路 长出 打中 清空 最有用 掉下来 飞出来 稍后 更新后
联系不上 另一扇门 防寫保護 沙灘球 兩三次 時機 長出 飛出來 更新後 聯絡不上 另一扇門""".split()
SHORT = 8  # letters that no line has to end between
KANA, KANJI = "[ぁ-ゟ]", "[々一-鿿]"


def find(text, breaks):
    """Gives a text's parts as ICU sees them."""
    breaks.setText(text)
    units, begin = text.encode("utf-16-le"), 0
    for end in breaks:
        yield units[2 * begin:2 * end].decode("utf-16-le")
        begin = end


def belong_together(before, part):
    """Tells whether a phrase goes on."""
    if re.search(r"[。、！？：\s]$", before):
        return False
    if re.match(KANA, part):  # the end of a word or a particle, unless one has just ended a phrase
        ends = re.search("[をはがにで]$", before) or len(before + part) > LONGEST
        return not ends or is_inside_word(before, part)
    both_kanji = re.search(KANJI + "$", before) and re.match(KANJI, part)
    return len(before) == 1 or both_kanji or is_inside_word(before, part)


def is_inside_word(before, part):
    return any(before.endswith(word[:size]) and part[:len(word) - size] == word[size:size + len(part)]
               for word in UNKNOWN for size in range(1, len(word)))


def mark_japanese(text):
    phrases = [""]
    for part in find(text, icu.BreakIterator.createLineInstance(icu.Locale("ja-u-lw-phrase"))):
        polite = re.search("(.)([おご])$", phrases[-1])
        if polite and re.match(KANJI, part):  # it belongs to the word that follows
            phrases[-1] = phrases[-1][:-1]
            phrases.append(polite[2] + part)
        elif not phrases[-1] or belong_together(phrases[-1], part):
            phrases[-1] += part
        else:
            phrases.append(part)
    return MARK.join(phrases)


def mark_chinese(text):
    words, known = [], re.split("(" + "|".join(sorted(CHINESE, key=len, reverse=True)) + ")", text)
    for place, part in enumerate(known):
        words += [part] if place % 2 else find(part, icu.BreakIterator.createWordInstance(icu.Locale("zh")))
    phrases = [""]
    for word in words:
        before = phrases[-1]
        belongs = (
            re.match(r"[^\w“「（(<+×]|[的了吗嗎吧着著们們呢啦]$", word)  # to the word before
            or re.search(r"[\d“「（(<+×-]$", before)  # a number to what it counts
            or len(before) == 1 and len(word) == 1)  # two short words are read as one
        if belongs and not before.endswith("\n"):
            phrases[-1] += word
        else:
            phrases.append(word)
    return MARK.join(phrases).lstrip(MARK)


def mark(text, language):
    if language == "ja":
        return mark_japanese(text)
    if language.startswith("zh"):
        return mark_chinese(text) if len(text) > SHORT else text
    return text.replace(" ", " " + MARK) if language == "ko" else text
