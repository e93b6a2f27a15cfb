using System.Security.Cryptography;
using System.Text;

namespace Tilewind.ContentBuilder.Building;

/// <summary>Sums up everything that the result of a step depends on.</summary>
public static class Fingerprint
{
    private static readonly string Tool = typeof(Fingerprint).Module.ModuleVersionId.ToString();

    public static string Of(BuildStep step, ContentFolders folders)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        Add(hash, Tool);
        Add(hash, step.Name);
        Add(hash, step.Settings);
        foreach (var input in step.Inputs)
        {
            Add(hash, folders.PathInSource(input));
            hash.AppendData(SHA256.HashData(File.ReadAllBytes(input)));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    private static void Add(IncrementalHash hash, string text) => hash.AppendData(Encoding.UTF8.GetBytes(text + '\n'));
}
