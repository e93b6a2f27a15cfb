/*
 * Builds the archive in memory and keeps out of it whatever could vary between two runs with the
 * same content: entry order, time stamps and compression.
 */
using System.IO.Compression;

namespace Tilewind.ContentBuilder.Bundles;

/// <summary>Writes the zip form of a bundle: equal content gives equal bytes.</summary>
public static class BundleWriter
{
    private static readonly DateTimeOffset s_fixedDate = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static byte[] Write(IEnumerable<KeyValuePair<string, byte[]>> entries)
    {
        using var stream = new MemoryStream();
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (path, content) in entries.OrderBy(entry => entry.Key, StringComparer.Ordinal))
            {
                var entry = zip.CreateEntry(path, CompressionLevel.NoCompression);
                // Must be set before the entry is opened, since an archive being created refuses
                // the change after writing.
                entry.LastWriteTime = s_fixedDate;
                using var target = entry.Open();
                target.Write(content);
            }
        }
        // Only after the inner block, because the archive writes its directory when it is
        // disposed.
        return stream.ToArray();
    }
}
