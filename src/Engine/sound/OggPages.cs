using System.Buffers.Binary;

/// <summary>Looks whether an Ogg file is whole: its pages carry checksums. A damaged one can keep the decoder busy for ever.</summary>
internal static class OggPages
{
    private const int HeadLength = 27, SumAt = 22;

    private static readonly uint[] _table = [.. Enumerable.Range(0, 256).Select(i =>
    {
        var sum = (uint)i << 24;
        for (var bit = 0; bit < 8; bit++)
            sum = sum << 1 ^ (sum >> 31) * 0x04c11db7;
        return sum;
    })];

    /// <exception cref="InvalidDataException">A page is damaged or cut off.</exception>
    public static void Check(ReadOnlySpan<byte> file)
    {
        for (var number = 0; file.Length > 0; number++)
        {
            if (!file.StartsWith("OggS"u8) || LengthOf(file) is not { } length || length > file.Length)
                throw new InvalidDataException($"the sound is cut off in page {number}");
            if (Sum(file[..length]) != BinaryPrimitives.ReadUInt32LittleEndian(file[SumAt..]))
                throw new InvalidDataException($"the sound is damaged in page {number}");
            file = file[length..];
        }
    }

    private static int? LengthOf(ReadOnlySpan<byte> page)
    {
        if (page.Length < HeadLength || page.Length < HeadLength + page[HeadLength - 1])
            return null;
        var length = HeadLength + page[HeadLength - 1];
        foreach (var part in page[HeadLength..length])
            length += part;
        return length;
    }

    private static uint Sum(ReadOnlySpan<byte> page)
    {
        var sum = 0u;
        for (var i = 0; i < page.Length; i++)
            // The place of the sum itself counts as zeros.
            sum = sum << 8 ^ _table[(byte)(sum >> 24) ^ (i is >= SumAt and < SumAt + 4 ? 0 : page[i])];
        return sum;
    }
}
