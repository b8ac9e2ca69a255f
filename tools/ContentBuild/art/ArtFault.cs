/// <summary>Something wrong in a picture's file, told in one line with its place.</summary>
internal sealed class ArtFault(string file, int line, string what) : Exception($"{file}({line}): warning ART: {what}");
