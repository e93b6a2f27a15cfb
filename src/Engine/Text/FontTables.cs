/*
 * Looks up glyph indices, advance widths and line metrics straight from the bytes of a font file.
 * The constructor indexes the table directory, then reads the units per em, by which the measures
 * are divided, and picks one letter map. FindGlyph searches that map in one of two formats and
 * remembers the result, while AdvanceOf reads the file at each call. Numbers are big-endian, and a
 * missing required table throws InvalidDataException.
 */
using System.Buffers.Binary;
using System.Text;

namespace Engine.Text;

/// <summary>Reads the character map and the metrics of a TrueType or OpenType file.</summary>
internal sealed class FontTables
{
    private readonly string _name;
    private readonly byte[] _data;
    private readonly Dictionary<string, int> _tables = [];
    /// <summary>
    /// Results of FindGlyph by code point; 0 is kept too, so a letter that the font lacks is
    /// searched for once.
    /// </summary>
    private readonly Dictionary<int, int> _glyphs = [];
    private readonly float _unitsPerEm;
    private readonly int _wideMetrics;
    private readonly int _letterMap;

    public FontTables(string name, byte[] data)
    {
        _name = name;
        _data = data;
        int count = UInt16(4);
        for (int i = 0; i < count; i++)
        {
            // Records start at byte 12 and take 16 bytes each: the tag comes first, the table's
            // offset 8 bytes in.
            int record = 12 + (i * 16);
            _tables[Encoding.ASCII.GetString(data, record, 4)] = Int32(record + 8);
        }

        _unitsPerEm = UInt16(Table("head") + 18);
        int header = Table("hhea");
        Ascent = Int16(header + 4) / _unitsPerEm;
        Descent = -Int16(header + 6) / _unitsPerEm;
        _wideMetrics = UInt16(header + 34);
        _letterMap = FindLetterMap(Table("cmap"));
        // Has to follow Ascent and the units per em, since it uses both.
        CapHeight = ReadCapHeight();
    }

    public float Ascent { get; }

    public float Descent { get; }

    public float CapHeight { get; }

    public byte[] Data => _data;

    public int FindGlyph(Rune letter)
    {
        if (_glyphs.TryGetValue(letter.Value, out int glyph))
            return glyph;

        glyph = UInt16(_letterMap) == 12 ? FindInGroups(letter.Value) : FindInSegments(letter.Value);
        _glyphs[letter.Value] = glyph;
        return glyph;
    }

    /// <summary>
    /// Glyphs past the last full entry share its width: with 3 entries, glyph 10 reads entry 2.
    /// </summary>
    public float AdvanceOf(int glyph) =>
        UInt16(Table("hmtx") + (Math.Min(glyph, _wideMetrics - 1) * 4)) / _unitsPerEm;

    private float ReadCapHeight()
    {
        const int firstVersionWithCapHeight = 2;
        int table = _tables.GetValueOrDefault("OS/2");
        float height = table > 0 && UInt16(table) >= firstVersionWithCapHeight ? Int16(table + 88) / _unitsPerEm : 0;
        return height > 0 ? height : Ascent * 0.75f;
    }

    private int FindLetterMap(int table)
    {
        // Format 12 wins at once, as it also covers letters above 65,535; of several format 4 maps
        // the last one stays.
        int found = 0;
        int count = UInt16(table + 2);
        for (int i = 0; i < count; i++)
        {
            int map = table + Int32(table + 4 + (i * 8) + 4);
            int format = UInt16(map);
            if (format == 12)
                return map;

            if (format == 4)
                found = map;
        }

        return found > 0 ? found : throw new InvalidDataException($"Font '{_name}' has no table of letters that can be read");
    }

    /// <summary>Format 12: runs of letters whose glyphs follow each other.</summary>
    private int FindInGroups(int letter)
    {
        // The binary search relies on groups sorted by letter. In a group from 65 to 90 that
        // starts at glyph 36, letter 67 gives 36 + 67 - 65 = 38.
        int low = 0;
        int high = Int32(_letterMap + 12) - 1;
        while (low <= high)
        {
            int middle = (low + high) / 2;
            int group = _letterMap + 16 + (middle * 12);
            if (letter < Int32(group))
                high = middle - 1;
            else if (letter > Int32(group + 4))
                low = middle + 1;
            else
                return Int32(group + 8) + letter - Int32(group);
        }

        return 0;
    }

    /// <summary>Format 4: segments of the first 65,536 letters, each with a shift or a list of its own.</summary>
    private int FindInSegments(int letter)
    {
        int doubled = UInt16(_letterMap + 6);
        int ends = _letterMap + 14;
        int starts = ends + doubled + 2;
        int shifts = starts + doubled;
        int offsets = shifts + doubled;
        for (int i = 0; i < doubled; i += 2)
        {
            if (letter > UInt16(ends + i))
                continue;

            int start = UInt16(starts + i);
            if (letter < start)
                return 0;

            int offset = UInt16(offsets + i);
            // The sum wraps at 65,536, so a large shift acts as a negative one: letter 65 with
            // shift 65,500 gives 29.
            if (offset == 0)
                return (letter + UInt16(shifts + i)) & 0xffff;

            // The offset counts from its own place in the file, not from the start of the map.
            int glyph = UInt16(offsets + i + offset + ((letter - start) * 2));
            return glyph == 0 ? 0 : (glyph + UInt16(shifts + i)) & 0xffff;
        }

        return 0;
    }

    private int Table(string tag) =>
        _tables.TryGetValue(tag, out int offset)
            ? offset
            : throw new InvalidDataException($"Font '{_name}' has no table '{tag}'");

    private int UInt16(int offset) => BinaryPrimitives.ReadUInt16BigEndian(_data.AsSpan(offset));

    private int Int16(int offset) => BinaryPrimitives.ReadInt16BigEndian(_data.AsSpan(offset));

    private int Int32(int offset) => BinaryPrimitives.ReadInt32BigEndian(_data.AsSpan(offset));
}
