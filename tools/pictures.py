#!/usr/bin/env python3
"""Draws the sources of assets/art and packs them for the game: pictures.py PACKER SOURCES OUTPUT

The sources are described in assets/art/README.md. What is drawn is kept under a name that follows from its content, for
all checkouts on this machine, so only what has changed is drawn again.
"""

import contextlib
import hashlib
import itertools
import os
import pathlib
import re
import shutil
import subprocess
import sys
import tempfile
import time
from concurrent.futures import ThreadPoolExecutor

SCALE = 1.5
CACHE = pathlib.Path(os.environ.get("XDG_CACHE_HOME") or pathlib.Path.home() / ".cache") / "tileblast-pictures"
CACHE_DAYS = 30
ROOT = pathlib.Path(__file__).resolve().parent.parent
PACKER = "tools/packer/Main.cpp", "engine/render/PackedPixels.cpp"


class Fault(Exception):
    pass


def fill(text, fields):
    return re.sub(r"\{(\w+)\}", lambda place: fields.get(place[1], place[0]), text)


def expand(file, fields, root, within=()):
    """The file's text, with its placeholders filled in and its includes in place."""
    if file in within:
        raise Fault(f"{file} includes itself")

    def include(line):
        for folder in (file.parent, root):
            if (folder / line[1]).is_file():
                return expand(folder / line[1], fields, root, (*within, file))
        raise Fault(f"{file} includes {line[1]}, which doesn't exist")

    return re.sub(r"<!-- include (\S+) -->", include, fill(file.read_text(), fields))


def read_family(file):
    """The name of each picture that a source makes, and what its placeholders stand for."""
    table = file.with_suffix(".family")
    if not table.exists():
        return {file.stem: {}}
    lines = [line.split() for line in table.read_text().splitlines() if line.strip() and not line.startswith("#")]
    for line in lines:
        if len(line) != len(lines[0]):
            raise Fault(f"{table}: {' '.join(line)} should have {len(lines[0])} fields")
    pictures = {}
    for line in lines[1:]:
        for choice in itertools.product(*(field.split("|") for field in line)):
            fields = dict(zip(lines[0], choice))
            fields = {column: fill(field, fields) for column, field in fields.items()}
            pictures[fields[lines[0][0]]] = fields
    return pictures


def draw(name, svg, source):
    drawn = CACHE / (hashlib.sha256(f"{SCALE} {svg}".encode()).hexdigest() + ".png")
    with contextlib.suppress(FileNotFoundError):
        os.utime(drawn)
        return drawn
    unfinished = drawn.with_suffix(f".{os.getpid()}.{name}")  # others may look the same
    run = subprocess.run(["rsvg-convert", "--zoom", str(SCALE), "--output", unfinished],
                         input=svg.encode(), capture_output=True)
    if run.returncode:
        raise Fault(f"{source} can't be drawn: {run.stderr.decode().strip()}")
    unfinished.rename(drawn)
    return drawn


def read_picture(name, svg, source):
    """What the packer is told about a picture."""
    root = re.search(r"<svg\b[^>]*>", svg)
    attributes = dict(re.findall(r'([\w-]+)="([^"]*)"', root[0])) if root else {}
    try:
        size = [float(attributes[key]) for key in ("width", "height")]
        border = [float(width) for width in attributes.get("data-border", "0 0 0 0").split()]
    except (KeyError, ValueError):
        raise Fault(f"{source}: the svg element needs a width and a height, and a border has four numbers") from None
    return name, draw(name, svg, source), *size, *border


def get_textures(table):
    return {words[1] for words in map(str.split, table.splitlines()) if len(words) > 1}


def pack(packer, output, atlas, pictures):
    """Makes the textures of a folder, unless some build on this machine has; gives the table of what lies where."""
    order = "".join(" ".join(map(str, picture)) + "\n" for picture in pictures)
    sources = b"".join((ROOT / file).read_bytes() for file in PACKER)
    kept = CACHE / hashlib.sha256(f"{atlas}\n{order}".encode() + sources).hexdigest()
    if not kept.exists():
        made = pathlib.Path(tempfile.mkdtemp(dir=CACHE))
        table = subprocess.run([packer, made, atlas], input=order, stdout=subprocess.PIPE, text=True, check=True).stdout
        (made / "table").write_text(table)
        try:
            made.rename(kept)
        except OSError:  # another build was faster
            shutil.rmtree(made)
    os.utime(kept)
    for texture in kept.glob("*.pixels"):
        shutil.copyfile(texture, output / texture.name)
    return (kept / "table").read_text()


def main(packer, sources, output):
    root, output = pathlib.Path(sources), pathlib.Path(output)
    for folder in (CACHE, output):
        folder.mkdir(parents=True, exist_ok=True)
    known, jobs = {}, {}
    for file in sorted(root.glob("*/*.svg")):
        for name, fields in read_family(file).items():
            if name in known:
                raise Fault(f"both {known[name]} and {file} make the picture {name}")
            known[name] = file
            atlas = fields.get("atlas", file.parent.name)
            jobs.setdefault(atlas, []).append((name, expand(file, fields, root), file))

    with ThreadPoolExecutor(int(os.environ.get("JOBS") or os.cpu_count())) as pool:
        for atlas, pictures in jobs.items():
            jobs[atlas] = [pool.submit(read_picture, *picture) for picture in pictures]
        tables = [pool.submit(pack, packer, output, atlas, [picture.result() for picture in pictures])
                  for atlas, pictures in jobs.items()]
        places = "".join(table.result() for table in tables)
    drawn = {name: file for pictures in jobs.values() for name, file, *_ in (picture.result() for picture in pictures)}
    shutil.copyfile(drawn["app_icon"], output / "app_icon.png")  # for the system, which shows it beside our window
    for texture in output.glob("*.pixels"):
        if texture.stem not in get_textures(places):
            texture.unlink()
    (output / "pictures.txt").write_text(places)

    for old in CACHE.iterdir():
        with contextlib.suppress(FileNotFoundError):  # other builds come and go
            if old.stat().st_mtime < time.time() - CACHE_DAYS * 86400:
                shutil.rmtree(old) if old.is_dir() else old.unlink()


if __name__ == "__main__":
    try:
        main(*sys.argv[1:])
    except Fault as fault:
        sys.exit(str(fault))
    except subprocess.CalledProcessError:
        sys.exit("the pictures could not be packed")
