/// <summary>Something wrong in a sound's text, told in one line with its place.</summary>
internal sealed class SoundFault(string file, int line, string what) : Exception($"{file}({line}): warning SOUND: {what}");
