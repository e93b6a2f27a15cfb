/*
 * Signs the bytes of a save with a keyed MD5 hash, written as Base64 text so that it can be stored
 * among the preferences.
 */
using System.Security.Cryptography;
using System.Text;
using Tilewind.App.Constants;

namespace Tilewind.Player.Saving;

// The signature shows damage and clumsy changes.
public static partial class LocalGameSave
{
    public static string GetSaveHmac(byte[] bytes)
    {
        using HMACMD5 hmac = GetHmac();
        return Convert.ToBase64String(hmac.ComputeHash(bytes));
    }

    public static Task<string> GetSaveHmacAsync(byte[] bytes) => Background.Run(() => GetSaveHmac(bytes));

    /// <summary>
    /// A new instance for each call, which the caller disposes, so parallel calls share no hash
    /// state.
    /// </summary>
    private static HMACMD5 GetHmac() => new(Encoding.ASCII.GetBytes(ServiceSettings.Current.SaveSigningKey));
}
