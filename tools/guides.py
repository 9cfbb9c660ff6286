#!/usr/bin/python3
"""Writes the guide files of levels: guides.py FOLDER GUIDES, with the levels' drawings beside GUIDES.

A guide file holds the place of its text, which the game chooses itself, the cells to look at, and a text in each
language.
"""
import pathlib
import struct
import sys

import texts


def find_goal(level):
    """Gives the cells where a level's first goal lies."""
    left, bottom, kind, words, rows = 46, 45, None, set(), None
    for line in level.read_text().splitlines():
        line = line.split("#")[0].split()
        if not line:
            continue
        if line[0] == "at":
            left, bottom = int(line[1]), int(line[2])
        elif line[0] == "goal":
            kind = kind or line[1]
        elif line[1:2] == ["="]:
            if kind in line:
                words.add(line[0])
        elif line == ["board"]:
            rows = []
        elif rows is not None:
            rows.append(line)
    top = bottom + len(rows) - 1
    return [(left + x, top - y) for y, row in enumerate(rows) for x, word in enumerate(row) if word in words]


def main(folder, guides):
    for name, *translations in texts.read(guides):
        cells = find_goal(pathlib.Path(guides).parent / (name.removeprefix("guide_") + ".txt"))
        data = struct.pack("<3i", 0, 0, len(cells)) + b"".join(struct.pack("<2i", *cell) for cell in cells)
        for text in translations:
            data += struct.pack("<H", len(text.encode())) + text.encode()
        (pathlib.Path(folder) / name).write_bytes(data)


main(*sys.argv[1:])
