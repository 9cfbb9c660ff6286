#!/usr/bin/env python3
"""Keeps players, friends and tournaments on this machine, so that a desktop game has a server.

    tools/gameserver.py players.json [PORT]

and in the game's script:

    server http://127.0.0.1:8080
    account 501 Ann

Everybody on it is a friend of everybody else. A script is faster than any answer, so it should wait for some seconds.
"""
import json
import sys
import threading
from http.server import BaseHTTPRequestHandler, ThreadingHTTPServer
from pathlib import Path
from urllib.parse import parse_qs, urlparse

DONE = {"code": 0, "data": {"status": True}}
NOBODY = {"code": 0, "data": []}


def merge(record, changes):
    for key, value in changes.items():
        if isinstance(value, dict):
            merge(record.setdefault(key, {}), value)
        else:
            record[key] = value


def rank(rows, own):
    """The best first, and the place of who asks."""
    rows.sort(key=lambda row: -row["score"])
    place = next((i + 1 for i, row in enumerate(rows) if row["fbid"] == own), 0)
    return {"code": 0, "data": {"list": rows, "rank": place}} if rows else NOBODY


def answer(data, operation, form):
    players, own = data["players"], form["fbid"]
    if operation in ("User.firstUpdateUserInfo", "User.updateUserInfo"):
        merge(players.setdefault(own, {}), json.loads(form["data"]))
        return DONE
    if operation == "User.DeleteUserInfo":
        players.pop(own, None)
        return DONE
    if operation == "User.getUserInfo":
        if own not in players:
            return NOBODY
        return {"code": 0, "data": players[own] | {"Level_StarCount": list(players[own]["Level_StarCount"].values())}}
    if operation == "User.getRankList":
        return rank([{"fbid": user, "fbname": player.get("FbName"), "score": player.get("UserProgress", 0)}
                     for user, player in players.items()], own)

    group = data["tournaments"].setdefault(form["activeType"] + form["rankId"], {})
    own = own or form["devicesid"]
    if operation == "ActiveRankID.uploadUserInfo":
        group[own] = {"fbid": own, "fbname": form["FbName"], "score": int(form["progress"])}
        return DONE
    return rank(list(group.values()), own)


class Handler(BaseHTTPRequestHandler):
    lock = threading.Lock()

    def do_POST(self):
        body = self.rfile.read(int(self.headers["Content-Length"])).decode()
        form = {name: values[0] for name, values in parse_qs(body, keep_blank_values=True).items()}
        operation = parse_qs(urlparse(self.path).query)["s"][0].removeprefix("Server_")
        with self.lock:
            data = json.loads(FILE.read_text()) if FILE.exists() else {"players": {}, "tournaments": {}}
            text = json.dumps(answer(data, operation, form)).encode()
            FILE.write_text(json.dumps(data, indent=1))
        self.send_response(200)
        self.send_header("Content-Length", str(len(text)))
        self.end_headers()
        self.wfile.write(text)
        print(operation, form, flush=True)

    def log_message(self, *_):
        pass


FILE = Path(sys.argv[1])
ThreadingHTTPServer(("127.0.0.1", int(sys.argv[2]) if len(sys.argv) > 2 else 8080), Handler).serve_forever()
