#!/usr/bin/python3
"""Makes the table of texts that the game loads: texts.py TABLE SOURCE…

A row is a key and its texts, with tabs between and CR LF at its end. After each text but the last comes a column for
a number that nothing needs any more.
"""
import sys

import phrases

LANGUAGES = ["en", "zh-Hans", "zh-Hant", "fr", "de", "ru", "it", "es", "ja", "ko"]


def read(path):
    """Gives a row for every key of a source file."""
    row = []
    with open(path, encoding="utf-8") as source:
        for number, line in enumerate(source, 1):
            if line.isspace() or line.startswith("#"):
                continue
            name, _, text = line.strip().partition(" ")
            if not row:
                row = [name]
                continue
            language = LANGUAGES[len(row) - 1]
            if name != language or not text:
                sys.exit(f"{path}:{number}: {row[0]} goes on with {language} and its text")
            row.append(phrases.mark(text.strip().replace("\\n", "\n"), language))
            if len(row) > len(LANGUAGES):
                yield row
                row = []
    if row:
        sys.exit(f"{path}: {row[0]} lacks languages")


def main(table, *sources):
    rows, known = [], {}
    for source in sources:
        for row in read(source):
            if row[0] in known:
                sys.exit(f"both {known[row[0]]} and {source} have the text {row[0]}")
            known[row[0]] = source
            rows.append(row)
    with open(table, "w", encoding="utf-8", newline="") as out:
        out.writelines(key + "\t" + "\t\t".join(texts) + "\r\n" for key, *texts in rows)


if __name__ == "__main__":
    main(*sys.argv[1:])
