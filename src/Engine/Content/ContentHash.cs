using System.Security.Cryptography;

namespace Engine.Content;

/// <summary>The 128-bit hash that a content file carries in its name, as hexadecimal digits.</summary>
public static class ContentHash
{
    public const int Length = 32;

    public static string Compute(string path)
    {
        using var file = File.OpenRead(path);
        return Write(SHA256.HashData(file));
    }

    public static string Compute(ReadOnlySpan<byte> content) => Write(SHA256.HashData(content));

    private static string Write(byte[] hash) => Convert.ToHexStringLower(hash)[..Length];
}
