#!/usr/bin/python3
"""Writes the guide files of levels: guides.py FOLDER GUIDES, with the levels' drawings beside GUIDES.

A guide file holds the place of its text, which the game chooses itself, the cells to look at, and a text in each
language.
"""
import pathlib
import re
import struct
import sys

import texts

PLACE = 0, 270  # what the level editor shows for a new guide


def read_board(level):
    """Gives the words of a level's drawing by cell, what each stands for, and the kind of its first goal."""
    left, bottom, goal, rows = 46, 45, None, None
    meanings = {letter: ["cube"] for letter in "yrbgpo"}
    for line in level.read_text("utf-8-sig").splitlines():
        line = line.split("#")[0].split()
        if not line:
            continue
        if line[0] == "at":
            left, bottom = int(line[1]), int(line[2])
        elif line[0] == "goal":
            goal = goal or line[1]
        elif line[1:2] == ["="]:
            meanings[line[0]] = line[2:]
        elif line == ["board"]:
            rows = []
        elif line == ["below"]:
            break
        elif rows is not None:
            rows.append(line)
    top = bottom + len(rows) - 1
    cells = {(left + x, top - y): word for y, row in enumerate(rows) for x, word in enumerate(row)}
    return cells, meanings, goal


def find_cells(level, wishes):
    """Gives the cells to light: "48,50" is one, "balloon" all where such a piece lies, and "none" lights nothing."""
    cells, meanings, goal = read_board(level)
    for wish in wishes or [goal]:
        if re.fullmatch(r"\d+,\d+", wish):
            yield tuple(map(int, wish.split(",")))
            continue
        words = {word for word, meaning in meanings.items()
                 if any(part == wish or part.startswith(f"{wish}_") for part in meaning)}
        found = [cell for cell, word in cells.items() if word in words]
        if not found and wish != "none":
            sys.exit(f"{level}: its guide has no {wish} to light")
        yield from found


def find_guides(levels, guides):
    """Gives each guide's name, what it lights, and its texts: its own, or one that many levels share."""
    rows = {name: translations for name, *translations in texts.read(guides)}
    own = [line.split() for line in guides.read_text("utf-8").splitlines() if line.startswith("guide_")]
    for name, *wishes in own:
        if not (levels / f"{name.removeprefix('guide_')}.txt").exists():
            sys.exit(f"{guides}: there is no level for {name}")
        yield name, wishes, rows[name]
    names = {name for name, *_ in own}
    for level in sorted(levels.glob("[0-9]*.txt")):
        name = f"guide_{level.stem}"
        for line in level.read_text("utf-8-sig").splitlines():
            if line.startswith("guide ") and name not in names:
                _, text, *wishes = line.split()
                if text not in rows:
                    sys.exit(f"{level}: {guides.name} has no text {text}")
                yield name, wishes, rows[text]


def main(folder, guides):
    folder, guides = pathlib.Path(folder), pathlib.Path(guides)
    made = set()
    for name, wishes, translations in find_guides(guides.parent, guides):
        cells = list(dict.fromkeys(find_cells(guides.parent / (name.removeprefix("guide_") + ".txt"), wishes)))
        data = struct.pack("<3i", *PLACE, len(cells)) + b"".join(struct.pack("<2i", *cell) for cell in cells)
        for text in translations:
            data += struct.pack("<H", len(text.encode())) + text.encode()
        (folder / name).write_bytes(data)
        made.add(name)
    for old in folder.glob("guide_*"):
        if old.name not in made:
            old.unlink()


main(*sys.argv[1:])
