#!/usr/bin/python3
"""Writes the guide files of levels: guides.py FOLDER GUIDES, with the levels' drawings beside GUIDES.

A guide file holds the place of its text, which the game chooses itself, the cells to look at, and a text in each
language.
"""
import pathlib
import struct
import sys

import texts


def find_pieces(level, kind):
    """Gives the cells where a kind of piece lies on a level's board: that of its first goal, unless one is named."""
    left, bottom, words, rows = 46, 45, set(), None
    for line in level.read_text().splitlines():
        line = line.split("#")[0].split()
        if not line:
            continue
        if line[0] == "at":
            left, bottom = int(line[1]), int(line[2])
        elif line[0] == "goal":
            kind = kind or line[1]
        elif line[1:2] == ["="]:
            if any(word == kind or word.startswith(f"{kind}_") for word in line[2:]):
                words.add(line[0])
        elif line == ["board"]:
            rows = []
        elif line == ["below"]:
            break
        elif rows is not None:
            rows.append(line)
    top = bottom + len(rows) - 1
    return [(left + x, top - y) for y, row in enumerate(rows) for x, word in enumerate(row) if word in words]


def main(folder, guides):
    heads = [line.split() for line in pathlib.Path(guides).read_text("utf-8").splitlines() if line.startswith("guide_")]
    named = {head[0]: head[1] for head in heads if len(head) > 1}
    for name, *translations in texts.read(guides):
        cells = find_pieces(pathlib.Path(guides).parent / (name.removeprefix("guide_") + ".txt"), named.get(name))
        if not cells:
            sys.exit(f"{name}: its level has nothing to light")
        data = struct.pack("<3i", 0, 0, len(cells)) + b"".join(struct.pack("<2i", *cell) for cell in cells)
        for text in translations:
            data += struct.pack("<H", len(text.encode())) + text.encode()
        (pathlib.Path(folder) / name).write_bytes(data)


main(*sys.argv[1:])
