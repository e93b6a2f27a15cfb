using System.Security.Cryptography;

namespace Tilewind.LocalServer.Players;

/// <summary>A signed-in client. Sessions live in memory, so they end with the server's process.</summary>
public sealed class Session(string profileId, string userKey)
{
    private const int IdLength = 32;

    public string Id { get; } = RandomNumberGenerator.GetHexString(IdLength, lowercase: true);

    public string ProfileId { get; } = profileId;

    public string UserKey { get; } = userKey;

    /// <summary>The packet that brought the newest upload of the save.</summary>
    public long SavePacketId { get; set; }
}
