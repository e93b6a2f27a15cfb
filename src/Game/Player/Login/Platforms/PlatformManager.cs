using System.Security.Cryptography;
using System.Text;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;

namespace Tilewind.Player.Login.Platforms;

/// <summary>Signs in with one platform, and hands what the platform knows of the player to the account manager.</summary>
public abstract class PlatformManager(IContext context)
{
    private const string NonceAlphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";

    protected IAccountManager AccountManager { get; } = context.Resolve<IAccountManager>();

    public static string GenerateRandomString(int length) => length >= 1
        ? RandomNumberGenerator.GetString(NonceAlphabet, length)
        : throw new ArgumentException("Length must be positive", nameof(length));

    /// <summary>Returns the SHA-256 hash in lower-case hexadecimal digits.</summary>
    public static string GenerateSHA256NonceFromRawNonce(string? rawNonce) => string.IsNullOrEmpty(rawNonce)
        ? throw new ArgumentException("Raw nonce cannot be null or empty", nameof(rawNonce))
        : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(rawNonce)));

    /// <summary>Called every frame.</summary>
    public virtual void Update()
    {
    }

    /// <summary>Returns the credential, a cancelled credential, or null when the platform cannot be used.</summary>
    /// <exception cref="PlatformSignInException">The platform reported an error.</exception>
    public abstract Task<PlatformCredentialData?> LoginAsync();

    public abstract void Logout();

    protected static void LogError(string message) => QzvDebug.LogError(LogCat.Login, message);

    /// <summary>Logs a failure and returns the exception to throw for it.</summary>
    protected static PlatformSignInException Failure(string logMessage, string? error)
    {
        LogError(logMessage);
        return new PlatformSignInException(error);
    }
}
