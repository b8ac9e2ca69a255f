using System.Buffers.Binary;

/// <summary>Looks whether a TrueType file is whole. The reader of the letters trusts every number in it, and would end the game with a cut one.</summary>
internal static class FontFile
{
    private const int HeadLength = 12, EntryLength = 16;

    private static readonly string[] _needed = ["cmap", "glyf", "head", "hhea", "hmtx", "loca", "maxp"];

    /// <exception cref="InvalidDataException">It is no font, or a damaged one.</exception>
    public static void Check(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeadLength || Number(file) is not (0x00010000 or 0x74727565))
            throw new InvalidDataException("no TrueType font");
        var count = BinaryPrimitives.ReadUInt16BigEndian(file[4..]);
        if (file.Length < HeadLength + count * EntryLength)
            throw new InvalidDataException("the font is cut off");

        var found = new HashSet<string>();
        for (var i = 0; i < count; i++)
        {
            var entry = file.Slice(HeadLength + i * EntryLength, EntryLength);
            var name = System.Text.Encoding.ASCII.GetString(entry[..4]);
            var (start, length) = (Number(entry[8..]), Number(entry[12..]));
            if ((ulong)start + length > (ulong)file.Length)
                throw new InvalidDataException($"the font is cut off in its part \"{name}\"");
            var part = file.Slice((int)start, (int)length);

            // The head holds a sum over the whole file, which was worked out last and is no part of its own.
            if (Sum(part) - (name == "head" && length >= 12 ? Number(part[8..]) : 0) != Number(entry[4..]))
                throw new InvalidDataException($"the font is damaged in its part \"{name}\"");
            found.Add(name);
        }

        if (Array.Find(_needed, name => !found.Contains(name)) is { } missing)
            throw new InvalidDataException($"the font lacks its part \"{missing}\"");
    }

    private static uint Sum(ReadOnlySpan<byte> part)
    {
        var sum = 0u;
        for (; part.Length >= 4; part = part[4..])
            sum += Number(part);
        for (var i = 0; i < part.Length; i++)
            sum += (uint)part[i] << (24 - i * 8);
        return sum;
    }

    private static uint Number(ReadOnlySpan<byte> at) => BinaryPrimitives.ReadUInt32BigEndian(at);
}
