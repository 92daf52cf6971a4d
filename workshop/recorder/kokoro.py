"""Speaks lines with the Kokoro voices, for ../record.js. Started with the model's file and the folder of the voices,
it takes lines of JSON on standard input and answers each with a line:

    { "language": "de", "text": "Guten Tag!", "out": "a.raw" }    writes samples: 16 bit, 22,050 a second

The answer is { "artist": "who spoke" } or { "fault": "…" }. A text may hold sounds as espeak-ng writes them:
"die [[b'A:d@v,an@]]".
"""
import json
import re
import subprocess
import sys
from importlib.util import find_spec
from pathlib import Path

import numpy as np
import onnxruntime
from scipy.signal import resample_poly

MODEL, VOICES = sys.argv[1:]

# How espeak-ng calls the language, whose voices speak it, their pace, and sounds that they say better as another.
SPEAKERS = {
    "en": ("en-us", "af_heart", 0.88, {"ɚ": "əɹ", "r": "ɹ", "ɐ": "ə", "oːɹ": "ɔɹ", "ɜː": "ɜɹ", "ː": "", "e": "A"}),
    "es": ("es-419", "ef_dora", 0.85, {}),
    "fr": ("fr", "ff_siwis", 0.92, {}),
    "hi": ("hi", "hf_alpha", 0.95, {}),
    "it": ("it", "if_sara", 0.88, {}),
    "pt": ("pt-br", "pf_dora", 0.85, {}),
    "de": ("de", "ef_dora+if_sara", 0.9, {"ɜ": "ɐ", "ʏ": "y", "ɑ": "a", "ɔø": "Y", "??": "ʊɾ"}),
    "tr": ("tr", "ef_dora", 0.9, {"c": "k", "ɟ": "ɡ", "ɫ": "l", "ʏ": "y", "ɪ": "i", "ʊ": "u", "ɛ": "e"}),
    "id": ("id", "ef_dora", 0.9, {"r": "ɾ"}),
    "fa": ("fa", "ef_dora", 0.88, {"1": "", "ɢ": "ɡ", "q": "ɡ", "ʔ": "", "a": "æ", "r": "ɾ"}),
    "ru": ("ru", "if_sara", 0.9, {"y": "ɨ", "ʌ": "a", "ɵ": "o", "ɭ": "l", "ʑ": "ʒ"}),
    "uk": ("uk", "ef_dora", 0.9, {"ʋ": "v", "ɦ": "h", "ɭ": "l", "ʑ": "ʒ"}),
    "pl": ("pl", "ef_dora", 0.9, {"ʑ": "ʒ"}),
    "ro": ("ro", "hf_alpha", 0.9, {"ə": "ʌ"}),
    "ar": ("ar", "if_sara", 0.88, {"ħ": "h", "ʕ": "", "ʔ": "", "̪": "", "a.": "ɑ", ".": "", "χ": "x", "r": "ɾ"}),
}
# Two letters that the voices know as one.
JOINED = {"a^ɪ": "I", "a^ʊ": "W", "d^z": "ʣ", "d^ʒ": "ʤ", "e^ɪ": "A", "o^ʊ": "O", "ə^ʊ": "Q", "t^s": "ʦ", "t^ʃ": "ʧ", "ɔ^ɪ": "Y"}


def sounds(language, text):
    """The text in the voices' letters. The engine drops marks, so it reads what stands between them."""
    engine, _, _, better = SPEAKERS[language]
    read = ""
    for words, marks in re.findall(r"((?:\[\[.*?\]\]|[^.,!?;:…،؟।])+)([\s.,!?;:…،؟।]*)", text):
        said = subprocess.run(["espeak-ng", "-v", engine, "-q", "--ipa", "--tie=^", words], capture_output=True, text=True, check=True)
        clause = re.sub(r"\([a-z-]+\)", "", " ".join(said.stdout.split()))
        for sound, letter in [*JOINED.items(), *better.items()]:
            clause = clause.replace(sound, letter)
        read += clause.replace("^", "").replace("-", "") + marks.translate(str.maketrans("،؟।", ",?."))
    return read


class Voices:
    def __init__(self):
        self.model = onnxruntime.InferenceSession(MODEL)
        # Found, but not imported: the package would want a speech engine of its own.
        facts = Path(find_spec("kokoro_onnx").origin).with_name("config.json")
        self.letters = json.loads(facts.read_text())["vocab"]

    def say(self, language, text):
        _, names, pace, _ = SPEAKERS[language]
        names = names.split("+")
        tokens = [self.letters[sound] for sound in sounds(language, text) if sound in self.letters]
        # The manner for longer lines keeps single words steady.
        manner = max(len(tokens), 40)
        styles = [np.fromfile(f"{VOICES}/{name}.bin", np.float32).reshape(-1, 256)[manner] for name in names]
        given = {"input_ids": [[0, *tokens, 0]], "style": [np.mean(styles, axis=0)], "speed": np.array([pace], np.float32)}
        (said,) = self.model.run(None, given)
        artist = " and ".join(name.split("_")[1].title() for name in names) + " (Kokoro)"
        return artist, resample_poly(np.ravel(said), 147, 160)


if __name__ == "__main__":
    voices = Voices()
    for line in sys.stdin:
        try:
            job = json.loads(line)
            artist, samples = voices.say(job["language"], job["text"])
            (np.clip(samples, -1, 1) * 32767).astype("<i2").tofile(job["out"])
            print(json.dumps({"artist": artist}), flush=True)
        except Exception as fault:
            print(json.dumps({"fault": f"{type(fault).__name__}: {fault}"}), flush=True)
