#!/usr/bin/env python3
"""Lists the names of all templates, and stops where two have the same: templates.py LIST SOURCE…"""
import pathlib
import re
import sys


def names(path):
    """A file has one template called like itself, or many that say their names."""
    text = path.read_text(encoding="utf-8")
    if "<Templates>" not in text:
        return [path.stem]
    return re.findall(r'\btemplate="([^"]+)"', text)


def main(listed, *sources):
    homes = {}
    for source in map(pathlib.Path, sources):
        for name in names(source):
            if name in homes:
                sys.exit(f"both {homes[name]} and {source} have the template {name}")
            homes[name] = source
    pathlib.Path(listed).write_text("\n".join(sorted(homes)) + "\n", encoding="utf-8")


if __name__ == "__main__":
    main(*sys.argv[1:])
