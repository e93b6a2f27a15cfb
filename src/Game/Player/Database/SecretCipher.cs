using System.Security.Cryptography;
using System.Text;
using Engine.Storage;

namespace Tilewind.Player.Database;

/// <summary>
/// Encrypts texts with a random key, which is made on first use and kept in a file that only the user can read.
/// </summary>
internal sealed class SecretCipher(string keyPath)
{
    private const int KeyLength = 32;
    private const int NonceLength = 12;
    private const int TagLength = 16;
    private const int HeaderLength = NonceLength + TagLength;

    private byte[]? _key;

    /// <summary>Returns the nonce, the authentication tag and the encrypted text, in this order.</summary>
    public byte[] Encrypt(string text)
    {
        byte[] plain = Encoding.UTF8.GetBytes(text);
        byte[] cipher = new byte[HeaderLength + plain.Length];
        Span<byte> nonce = cipher.AsSpan(0, NonceLength);
        RandomNumberGenerator.Fill(nonce);
        using var aes = new AesGcm(_key ??= ReadKey() ?? CreateKey(), TagLength);
        aes.Encrypt(nonce, plain, cipher.AsSpan(HeaderLength), cipher.AsSpan(NonceLength, TagLength));
        return cipher;
    }

    /// <summary>Returns null when the key is missing or is not the one that the text was encrypted with.</summary>
    public string? Decrypt(byte[]? cipher)
    {
        if (cipher is not { Length: >= HeaderLength } || (_key ??= ReadKey()) is not { } key)
            return null;

        try
        {
            byte[] plain = new byte[cipher.Length - HeaderLength];
            using var aes = new AesGcm(key, TagLength);
            aes.Decrypt(cipher.AsSpan(0, NonceLength), cipher.AsSpan(HeaderLength), cipher.AsSpan(NonceLength, TagLength), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (AuthenticationTagMismatchException)
        {
            return null;
        }
    }

    private byte[]? ReadKey() => LastingFiles.Read(keyPath) is { Length: KeyLength } key ? key : null;

    private byte[] CreateKey()
    {
        byte[] key = RandomNumberGenerator.GetBytes(KeyLength);
        LastingFiles.Write(keyPath, key, isPrivate: true);
        return key;
    }
}
