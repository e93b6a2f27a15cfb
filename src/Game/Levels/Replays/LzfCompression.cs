/*
 * Packs bytes as runs of literals and references to equal bytes earlier in the data, and unpacks
 * them again. Compress goes through the data once and finds candidates in a hash table of recent
 * places. WriteLiterals and WriteMatch lay out the control bytes that Decompress takes apart, so
 * both sides must change together. A control byte below 32 starts a literal run, and any other
 * starts a match. Since the stream carries no length, the caller of Decompress sets the limit.
 */
namespace Tilewind.Levels.Replays;

/// <summary>Compresses small data as a raw LZF stream, which does not store its uncompressed length.</summary>
public static class LzfCompression
{
    private const int LongestLiteralRun = 32;
    private const int ShortestMatch = 3;
    /// <summary>
    /// A length of 9 plus the 255 that one extra byte can hold.
    /// </summary>
    private const int LongestMatch = 264;
    /// <summary>
    /// Distances are stored less one in 13 bits, five in the control byte and eight in a byte of
    /// their own, which gives 0 to 8191.
    /// </summary>
    private const int FarthestMatch = 8192;

    /// <summary>Longer matches than this need a byte of their own for the rest of their length.</summary>
    private const int LongestShortMatch = 8;

    private const int HashBits = 14;

    public static byte[] Compress(ReadOnlySpan<byte> data)
    {
        List<byte> packed = new(data.Length);
        int[] lastPlaces = new int[1 << HashBits];
        // Zero is a valid place, so -1 marks an empty slot.
        Array.Fill(lastPlaces, -1);
        int literalStart = 0;
        int place = 0;
        while (place + ShortestMatch <= data.Length)
        {
            // The reference lets the slot be read and then overwritten with one lookup. Places
            // inside a match are not entered.
            ref int lastPlace = ref lastPlaces[HashOf(data[place..])];
            int earlier = lastPlace;
            lastPlace = place;
            // Different bytes can share a slot, so the bytes themselves are compared; a collision
            // gives fewer than three equal bytes and is dropped.
            int length = earlier < 0 || place - earlier > FarthestMatch ? 0 : CountEqual(data, earlier, place);
            if (length < ShortestMatch)
            {
                place++;
                continue;
            }

            // Pending literals go out before the match, or the bytes would unpack in the wrong
            // order.
            WriteLiterals(packed, data[literalStart..place]);
            WriteMatch(packed, place - earlier - 1, length);
            place += length;
            literalStart = place;
        }

        // Also covers the last one or two bytes, which are too few to hash. Empty input gives an
        // empty stream.
        WriteLiterals(packed, data[literalStart..]);
        return [.. packed];
    }

    /// <summary>Unpacks a stream.</summary>
    /// <param name="packed">May come from anywhere.</param>
    /// <param name="maxLength">What unpacks to more bytes is refused.</param>
    /// <exception cref="InvalidDataException">The stream is damaged or too long.</exception>
    public static byte[] Decompress(ReadOnlySpan<byte> packed, int maxLength)
    {
        List<byte> data = new(Math.Min(packed.Length * 2, maxLength));
        int place = 0;
        while (place < packed.Length)
        {
            int control = packed[place++];
            if (control < LongestLiteralRun)
            {
                int count = control + 1;
                CheckRoom(data, count, maxLength);
                if (count > packed.Length - place)
                    throw new InvalidDataException("The packed data ends within a run of bytes");

                data.AddRange(packed.Slice(place, count));
                place += count;
                continue;
            }

            int length = (control >> 5) + 2;
            if (length > LongestShortMatch)
                length += ReadByte(packed, ref place);

            // The extra length byte, if any, comes before this one, so the length has to be read
            // first.
            int start = data.Count - 1 - (((control & 31) << 8) | ReadByte(packed, ref place));
            if (start < 0)
                throw new InvalidDataException("The packed data repeats what is before its start");

            CheckRoom(data, length, maxLength);

            // A match may run into what it writes itself, so it is copied byte by byte.
            for (int i = 0; i < length; i++)
                data.Add(data[start + i]);
        }

        return [.. data];
    }

    private static int HashOf(ReadOnlySpan<byte> data)
    {
        // Needs at least three bytes, which the loop condition in Compress guarantees.
        uint three = (uint)((data[0] << 16) | (data[1] << 8) | data[2]);
        return (int)(unchecked(three * 2654435761) >> (32 - HashBits));
    }

    private static int CountEqual(ReadOnlySpan<byte> data, int earlier, int place)
    {
        // The earlier slice may overlap the later one, so a long run of one byte becomes a match
        // at distance one.
        int longest = Math.Min(LongestMatch, data.Length - place);
        return data.Slice(place, longest).CommonPrefixLength(data.Slice(earlier, longest));
    }

    private static void WriteLiterals(List<byte> packed, ReadOnlySpan<byte> literals)
    {
        while (literals.Length > 0)
        {
            // 70 literals become runs of 32, 32 and 6, with control bytes 31, 31 and 5.
            int count = Math.Min(literals.Length, LongestLiteralRun);
            packed.Add((byte)(count - 1));
            packed.AddRange(literals[..count]);
            literals = literals[count..];
        }
    }

    private static void WriteMatch(List<byte> packed, int distance, int length)
    {
        // The top three bits hold 1 to 6 for lengths 3 to 8, and 7 announces an extra byte. Length
        // 12 at distance 300 arrives as 299 and gives 225, 3 and 43; Decompress reads 7 + 2 + 3 =
        // 12 and 256 + 43 = 299.
        int shortLength = Math.Min(length, LongestShortMatch + 1) - 2;
        packed.Add((byte)((shortLength << 5) | (distance >> 8)));
        if (length > LongestShortMatch)
            packed.Add((byte)(length - LongestShortMatch - 1));

        packed.Add((byte)distance);
    }

    private static void CheckRoom(List<byte> data, int count, int maxLength)
    {
        // Subtracting from the limit avoids the overflow that adding to the count could cause.
        // Filling the limit exactly is allowed.
        if (count > maxLength - data.Count)
            throw new InvalidDataException($"The packed data is longer than {maxLength} bytes");
    }

    private static int ReadByte(ReadOnlySpan<byte> packed, ref int place) =>
        place < packed.Length ? packed[place++] : throw new InvalidDataException("The packed data ends within a match");
}
