using System.Collections.Concurrent;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Tilewind.ContentBuilder.Building;

/// <summary>Hashes everything that the result of a step depends on.</summary>
/// <remarks>
/// The tool carries its own sources, because its assembly differs after every commit. A step depends on the sources in
/// its own folder and on the shared ones.
/// </remarks>
public static class Fingerprint
{
    private const string SharedFolder = "Building";

    private static readonly Assembly s_tool = typeof(Fingerprint).Assembly;
    private static readonly ConcurrentDictionary<string, string> s_sourceHashes = new();

    public static string Of(BuildStep step, ContentFolders folders)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        Add(hash, s_sourceHashes.GetOrAdd(SharedFolder, HashSources));
        Add(hash, s_sourceHashes.GetOrAdd(step.GetType().Namespace!.Split('.')[^1], HashSources));
        Add(hash, step.Name);
        Add(hash, step.Settings);
        foreach (var input in step.Inputs)
        {
            Add(hash, folders.PathInSource(input));
            hash.AppendData(SHA256.HashData(File.ReadAllBytes(input)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    private static string HashSources(string folder)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var sources = s_tool.GetManifestResourceNames()
            .Where(name => name.StartsWith(folder + '/', StringComparison.Ordinal))
            .Order(StringComparer.Ordinal);
        foreach (var name in sources)
        {
            using var source = s_tool.GetManifestResourceStream(name)!;
            hash.AppendData(SHA256.HashData(source));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    private static void Add(IncrementalHash hash, string text) => hash.AppendData(Encoding.UTF8.GetBytes(text + '\n'));
}
