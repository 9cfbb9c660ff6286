#!/usr/bin/python3
"""Draws how often levels are won: curve.py GAMES… > assets/levels/wins.svg

GAMES are what `./play --levels … --sense` printed. A line shows the share of won games over a window of 50 levels, and
a dot each level that is marked as hard. What needs a look is named on the way.
"""
import collections
import pathlib
import re
import sys

WINDOW, LEVELS = 50, 3550
WIDTH, HEIGHT, LEFT, BOTTOM = 1000, 360, 50, 330


def read(paths):
    """Gives each level's number of games, and those that were won."""
    games, won = collections.Counter(), collections.Counter()
    for path in paths:
        for line in open(path, encoding="utf-8"):
            file, seed, outcome, *_ = line.split("\t")
            name = re.search(r"qv_level_(\d+)$", file)
            if not name or int(name[1]) > LEVELS:
                continue
            games[int(name[1])] += 1
            won[int(name[1])] += outcome == "won"
            if outcome in ("stuck", "refused"):
                print(f"{file} {outcome} with seed {seed}", file=sys.stderr)
    return games, won


def place(level, share):
    return f"{LEFT + level * (WIDTH - LEFT - 10) / LEVELS:.1f},{BOTTOM - share * 300:.1f}"


def main(*paths):
    games, won = read(paths)
    share = {level: won[level] / games[level] for level in games}
    folder = pathlib.Path(__file__).parents[2] / "assets/levels"
    hard = [level for level in share if "\nhard " in (folder / f"{level:04}.txt").read_text("utf-8")]
    line = []
    for first in range(1, LEVELS - WINDOW + 2, 5):
        window = [share[level] for level in range(first, first + WINDOW) if level in share]
        if window:
            line.append(place(first + WINDOW / 2, sum(window) / len(window)))

    print(f'<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{HEIGHT}" font-family="sans-serif" font-size="12">')
    print('<rect width="100%" height="100%" fill="#fff"/>')
    for percent in range(0, 101, 10):
        x, y = place(0, percent / 100).split(",")
        print(f'<path d="M{x} {y}H{WIDTH - 10}" stroke="#ddd"/><text x="{LEFT - 8}" y="{float(y) + 4}" text-anchor="end">{percent}%</text>')
    for level in range(0, LEVELS, 500):
        x = place(level, 0).split(",")[0]
        print(f'<text x="{x}" y="{BOTTOM + 18}" text-anchor="middle">{level or 1}</text>')
    print('<g fill="#e2574c">', *(f'<circle cx="{x}" cy="{y}" r="1.5"/>' for x, y in
                                   (place(level, share[level]).split(",") for level in sorted(hard))), "</g>", sep="")
    print(f'<polyline points="{" ".join(line)}" fill="none" stroke="#2b6cb0" stroke-width="2"/>')
    print("</svg>")


main(*sys.argv[1:])
