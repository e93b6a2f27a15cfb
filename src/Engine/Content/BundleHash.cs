using System.Security.Cryptography;

namespace Engine.Content;

/// <summary>The 128-bit content hash that a bundle carries in its file name, as 32 hexadecimal digits.</summary>
public static class BundleHash
{
    private const int Size = 16;

    public static string Compute(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(SHA256.HashData(file).AsSpan(0, Size));
    }
}
