#!/usr/bin/python3
"""Cuts the fonts down to the letters in use: fonts.py FOLDER SOURCE…

Sources are all files that may hold a text. Players have names, so Latin letters come whole, and of the other scripts
the signs that people use most. It runs with the system's own Python, which knows fontTools.
"""
import pathlib
import subprocess
import sys

from fontTools import ttLib

LATIN = "/usr/share/fonts/opentype/dosis/Dosis-ExtraBold.otf"
OTHERS = "/usr/share/fonts/opentype/noto/NotoSansCJK-Medium.ttc"  # the game makes it heavy and round
FACES = {"ja": 0, "ko": 1, "zh-Hans": 2, "zh-Hant": 3}  # the forms of one language each

POINTS = [*range(0x20, 0x30), *range(0x3A, 0x40), *range(0xA0, 0xC0), *range(0x2010, 0x2028)]
CYRILLIC, KANA, HANGUL = range(0x400, 0x460), range(0x3040, 0x3100), range(0xAC00, 0xD7A4)
ALWAYS = [*POINTS, *range(0x3000, 0x3020), *range(0xFF01, 0xFF5F)]


def common(encoding, first, last):
    """Gives the letters in some rows of an old national standard: their makers have chosen the common ones."""
    codes = (bytes([row, cell]) for row in range(first, last + 1) for cell in range(0xA1, 0xFF))
    return {ord(letter) for code in codes for letter in code.decode(encoding, "ignore")}


NAMES = {"ja": {*KANA}, "ko": common("euc_kr", 0xB0, 0xC8), "zh-Hans": common("gb2312", 0xB0, 0xD7), "zh-Hant": set()}


def belongs(letter, language):
    """Tells whether a font needs a letter that another one may have as well."""
    if letter in HANGUL:
        return language == "ko"
    if letter < 0x2000 and letter not in POINTS:
        return False  # Latin and Cyrillic
    return letter not in KANA or language == "ja"


def start(source, target, *options):
    """Begins to cut a font, beside the others."""
    return subprocess.Popen(
        ["pyftsubset", source, f"--output-file={target}", "--layout-features=ccmp,kern,liga,mark,mkmk", "--no-hinting",
         "--desubroutinize", *options])


def show_times(path):
    """Lets the star of "*3" look like the sign that it stands for."""
    font = ttLib.TTFont(path)
    for table in font["cmap"].tables:
        table.cmap[ord("*")] = table.cmap[ord("×")]
    font.save(path)


def main(folder, *sources):
    folder = pathlib.Path(folder)
    folder.mkdir(parents=True, exist_ok=True)
    used = sorted({*ALWAYS, *(ord(letter) for source in sources for letter in pathlib.Path(source).read_text("utf-8"))})
    letters = "".join(map(chr, used))
    known = folder / "letters.txt"
    is_newer = known.exists() and known.stat().st_mtime > pathlib.Path(__file__).stat().st_mtime
    if is_newer and known.read_text("utf-8") == letters:
        return

    needed = {language: NAMES[language].union(letter for letter in used if belongs(letter, language))
              for language in FACES}
    needed["cyrillic"] = {*POINTS, *CYRILLIC} - {ord("…")}  # there its dots hang too high
    cuts = [start(LATIN, folder / "latin.otf", "--unicodes=*")]
    for name, wanted in needed.items():
        unicodes = ",".join(f"{letter:x}" for letter in wanted)
        face = FACES.get(name, 0)
        cuts.append(start(OTHERS, folder / f"{name}.otf", f"--font-number={face}", f"--unicodes={unicodes}"))
    if any([cut.wait() for cut in cuts]):
        sys.exit("the fonts could not be cut")
    show_times(folder / "latin.otf")
    known.write_text(letters, "utf-8")


main(*sys.argv[1:])
