"""Marks where the lines of a text may end, for languages that don't show it.

Japanese has no spaces, and a line that ends inside a word is hard to read. ICU finds most phrases, but stumbles over words
that games write in kana. The marks are zero-width spaces: a text that has one ends its lines nowhere else. Korean has
spaces, yet the common rules would cut its words.
"""
import re

import icu  # Debian's python3-icu

MARK = "\u200b"
UNKNOWN = ["ばくだん", "ください", "ありがとうございました", "おためし", "いただき"]
LONGEST = 10  # letters, where a phrase has no sign but kana
KANA, KANJI = "[ぁ-ゟ]", "[々一-鿿]"


def find(text):
    """Gives a text's parts as ICU sees them."""
    breaks = icu.BreakIterator.createLineInstance(icu.Locale("ja-u-lw-phrase"))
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
    return len(before) == 1 or re.search(KANJI + "$", before) and re.match(KANJI, part)


def is_inside_word(before, part):
    return any(before.endswith(word[:size]) and part[:len(word) - size] == word[size:size + len(part)]
               for word in UNKNOWN for size in range(1, len(word)))


def mark_japanese(text):
    phrases = [""]
    for part in find(text):
        polite = re.search("(.)([おご])$", phrases[-1])
        if polite and re.match(KANJI, part):  # it belongs to the word that follows
            phrases[-1] = phrases[-1][:-1]
            phrases.append(polite[2] + part)
        elif not phrases[-1] or belong_together(phrases[-1], part):
            phrases[-1] += part
        else:
            phrases.append(part)
    return MARK.join(phrases)


def mark(text, language):
    if language == "ja":
        return mark_japanese(text)
    return text.replace(" ", " " + MARK) if language == "ko" else text
