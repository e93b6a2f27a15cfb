/*
 * Reads a zip archive from an open file handle or a byte array and hands out its entries as bytes,
 * text, streams, sprites, rigs and sounds. Either constructor first parses the directory at the
 * archive's end into _entries and then makes an Atlas for each index path found there, so a
 * damaged directory yields no instance. Later reads look up an entry, let FindContent skip its
 * local header and end in ReadSome, which alone tells file from memory. Each read passes its own
 * offset, so threads share no file position.
 */
using System.Buffers.Binary;
using System.Text;
using Engine.Clips;
using Engine.Drawing;
using Engine.Sound;
using Microsoft.Win32.SafeHandles;

namespace Engine.Content;

/// <summary>An open bundle: a zip of stored entries, found by path in any letter case and read from any thread.</summary>
public sealed class BundleFile : IDisposable
{
    public const string Extension = ".bundle3d";

    private const uint DirectoryEndSignature = 0x06054b50;
    private const uint DirectoryEntrySignature = 0x02014b50;
    /// <summary>
    /// The size of the end record without an archive comment. ReadDirectory looks for it only in
    /// the last 22 bytes, so an archive with a comment is refused.
    /// </summary>
    private const int DirectoryEndSize = 22;
    private const int DirectoryEntrySize = 46;
    private const int LocalHeaderSize = 30;

    /// <summary>
    /// Offsets in a WAV file with a plain 44-byte header: the byte rate, then the first sample.
    /// FindSound relies on this layout and searches for no chunks.
    /// </summary>
    private const int BytesPerSecondField = 28;
    private const int SamplesField = 44;

    /// <summary>
    /// Null for a bundle in memory, whose bytes are then in _content; with a file, _content stays
    /// empty.
    /// </summary>
    private readonly SafeFileHandle? _file;
    private readonly byte[] _content = [];
    private readonly Dictionary<string, BundleEntry> _entries = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Atlas> _atlases = new(StringComparer.OrdinalIgnoreCase);

    private HashSet<string>? _offeredTemplates;

    private BundleFile(string path)
    {
        FilePath = path;
        // Sharing for deletion lets BundleCache remove or replace the file while a bundle still
        // has it open.
        _file = File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            ReadContents();
        }
        catch
        {
            // A constructor that throws leaves the caller nothing to dispose, so the handle is
            // closed here.
            _file.Dispose();
            throw;
        }
    }

    private BundleFile(string name, byte[] content)
    {
        FilePath = name;
        // The array is kept without a copy, so the caller must not change it afterwards.
        _content = content;
        ReadContents();
    }

    /// <summary>The bundle's file, or its origin if it exists only in memory.</summary>
    public string FilePath { get; }

    /// <summary>The paths of everything inside, in ordinal order.</summary>
    public IReadOnlyCollection<string> Paths => _entries.Keys;

    public IReadOnlyDictionary<string, Atlas> Atlases => _atlases;

    /// <summary>The names of the templates that this bundle offers.</summary>
    public IReadOnlyList<string> TemplateNames => Contains(ContentPaths.TemplateList)
        ? ReadText(ContentPaths.TemplateList).Split('\n', StringSplitOptions.RemoveEmptyEntries)
        : [];

    /// <summary>Opens a bundle, and refuses one that is damaged or has another hash than the expected one.</summary>
    public static BundleFile Open(string path, string? expectedHash = null)
    {
        // Hashing reads the whole file, so it happens only when a hash is expected. The var
        // pattern always matches and just names the result for the message.
        if (expectedHash != null && ContentHash.Compute(path) is var hash && hash != expectedHash)
            throw new InvalidDataException($"{path} has the hash {hash} instead of {expectedHash}");

        return new BundleFile(path);
    }

    /// <summary>Opens a bundle from bytes in memory.</summary>
    public static BundleFile Open(string name, byte[] content) => new(name, content);

    public bool Contains(string path) => _entries.ContainsKey(path);

    public byte[] Read(string path)
    {
        if (!_entries.TryGetValue(path, out var entry))
            throw new FileNotFoundException($"{FilePath} holds no {path}");

        // The array may start with leftover memory; ReadExactly either fills every byte or throws,
        // so none of that gets out.
        var content = GC.AllocateUninitializedArray<byte>(entry.Length);
        ReadExactly(content, FindContent(entry));
        return content;
    }

    /// <summary>
    /// The entry is copied into memory first, so this stream outlives the bundle, unlike the one
    /// FindSound opens.
    /// </summary>
    public Stream Open(string path) => new MemoryStream(Read(path), writable: false);

    public string ReadText(string path) => Encoding.UTF8.GetString(Read(path));

    public void Dispose() => _file?.Dispose();

    /// <summary>The offset of an entry's content, behind its header.</summary>
    private long FindContent(BundleEntry entry)
    {
        Span<byte> header = stackalloc byte[LocalHeaderSize];
        ReadExactly(header, entry.Offset);
        // The name and extra field are measured in the local header, because its extra field may
        // differ in length from the directory's. With an offset of 1000, a name of 20 bytes and no
        // extra field, the content starts at 1050.
        int nameLength = BinaryPrimitives.ReadUInt16LittleEndian(header[26..]);
        int extraLength = BinaryPrimitives.ReadUInt16LittleEndian(header[28..]);
        return entry.Offset + LocalHeaderSize + nameLength + extraLength;
    }

    private void ReadContents()
    {
        ReadDirectory();
        foreach (var entry in _entries.Keys)
        {
            if (ContentPaths.AtlasOfIndex(entry) is { } atlas)
                _atlases.Add(atlas, new Atlas(this, atlas));
        }
    }

    private void ReadDirectory()
    {
        long length = _file is null ? _content.Length : RandomAccess.GetLength(_file);
        Span<byte> end = stackalloc byte[DirectoryEndSize];
        if (length < DirectoryEndSize)
            throw Damaged();
        ReadExactly(end, length - DirectoryEndSize);
        if (BinaryPrimitives.ReadUInt32LittleEndian(end) != DirectoryEndSignature)
            throw Damaged();

        int count = BinaryPrimitives.ReadUInt16LittleEndian(end[10..]);
        uint size = BinaryPrimitives.ReadUInt32LittleEndian(end[12..]);
        uint start = BinaryPrimitives.ReadUInt32LittleEndian(end[16..]);
        // The sum is made in long, since two large uint values could wrap around and pass the
        // check.
        if (start + (long)size > length)
            throw Damaged();

        var directory = new byte[size];
        ReadExactly(directory, start);
        int at = 0;
        // Directory entries vary in size, so each call returns how far to advance to the next.
        for (int i = 0; i < count; i++)
            at += ReadEntry(directory.AsSpan(at), start);
    }

    private int ReadEntry(ReadOnlySpan<byte> directory, uint directoryStart)
    {
        if (directory.Length < DirectoryEntrySize
            || BinaryPrimitives.ReadUInt32LittleEndian(directory) != DirectoryEntrySignature)
            throw Damaged();

        int method = BinaryPrimitives.ReadUInt16LittleEndian(directory[10..]);
        uint length = BinaryPrimitives.ReadUInt32LittleEndian(directory[24..]);
        int nameLength = BinaryPrimitives.ReadUInt16LittleEndian(directory[28..]);
        int extraLength = BinaryPrimitives.ReadUInt16LittleEndian(directory[30..]);
        int commentLength = BinaryPrimitives.ReadUInt16LittleEndian(directory[32..]);
        uint offset = BinaryPrimitives.ReadUInt32LittleEndian(directory[42..]);
        int size = DirectoryEntrySize + nameLength + extraLength + commentLength;
        // Only method 0, stored without compression, is accepted, because Read returns the bytes
        // just as they lie in the archive.
        if (method != 0 || offset + (long)length > directoryStart || directory.Length < size)
            throw Damaged();

        string path = Encoding.UTF8.GetString(directory.Slice(DirectoryEntrySize, nameLength));
        // A path that comes twice, even in other letter case, keeps the later entry's offset and
        // length.
        _entries[path] = new BundleEntry(offset, (int)length);
        return size;
    }

    private void ReadExactly(Span<byte> target, long offset)
    {
        while (!target.IsEmpty)
        {
            // One read may return fewer bytes than asked for, hence the loop; zero means the end
            // came too early.
            int count = ReadSome(target, offset);
            if (count == 0)
                throw Damaged();
            target = target[count..];
            offset += count;
        }
    }

    private int ReadSome(Span<byte> target, long offset)
    {
        if (_file is not null)
            return RandomAccess.Read(_file, target, offset);

        // An offset past the end is clamped, which gives a count of 0 as at the end of a file.
        // With 100 bytes, an offset of 90 and a target of 30, 10 bytes are copied.
        int start = (int)Math.Min(offset, _content.Length);
        int count = Math.Min(target.Length, _content.Length - start);
        _content.AsSpan(start, count).CopyTo(target);
        return count;
    }

    private InvalidDataException Damaged() => new($"{FilePath} is damaged or not a bundle");

    /// <summary>Whether the bundle offers a template or settings object of that name, in any letter case.</summary>
    public bool OffersTemplate(string name) =>
        (_offeredTemplates ??= new HashSet<string>(TemplateNames, StringComparer.OrdinalIgnoreCase)).Contains(name);

    public Sprite? FindSprite(string name)
    {
        foreach (var atlas in _atlases.Values)
        {
            if (atlas.FindSprite(name) is { } sprite)
                return sprite;
        }
        return null;
    }

    /// <summary>All pictures of a sheet; none when no atlas knows it.</summary>
    public IReadOnlyList<Sprite> FindSheet(string name) =>
        _atlases.Values.Select(atlas => atlas.FindSheet(name)).FirstOrDefault(sheet => sheet.Count > 0) ?? [];

    /// <summary>Reads a rig, or returns null. Its sprites come from this bundle unless a lookup is given.</summary>
    public Rig? ReadRig(string name, Func<string, Sprite?>? findPicture = null)
    {
        string path = ContentPaths.Rig(name);
        if (!Contains(path))
            return null;

        var rig = RigReader.Read(Read(path), path);
        // ContentFolder passes its own lookup here, so that a rig can use sprites from other
        // bundles.
        rig.FindPicture = findPicture ?? FindSprite;
        return rig;
    }

    public SoundClip? FindSound(string name)
    {
        string path = ContentPaths.Sound(name);
        if (!Contains(path))
            return null;

        // Music is large, and only its length is needed until it plays.
        BundleEntry entry = _entries[path];
        Span<byte> sound = stackalloc byte[SamplesField];
        long start = FindContent(entry);
        ReadExactly(sound, start);
        // Kept as float so that the division below keeps fractions: 132,344 bytes at 88,200 per
        // second give 1.5 seconds.
        float bytesPerSecond = BinaryPrimitives.ReadInt32LittleEndian(sound[BytesPerSecondField..]);
        float seconds = (entry.Length - SamplesField) / bytesPerSecond;
        // Each call makes a new stream with its own position. It reads through this bundle, so a
        // bundle with a file must stay open while the sound plays.
        return new SoundClip(name, seconds, () => new BundleStream(ReadSome, start, entry.Length));
    }

    /// <summary>
    /// Offset points to the local header, not to the content; Length counts content bytes only.
    /// </summary>
    private readonly record struct BundleEntry(long Offset, int Length);
}
