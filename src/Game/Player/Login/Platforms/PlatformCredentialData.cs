namespace Tilewind.Player.Login.Platforms;

/// <summary>The credentials that a platform sign-in yields for the identity service. The tokens must never be logged.</summary>
public abstract class PlatformCredentialData
{
    /// <summary>The player cancelled the sign-in, and no token is set.</summary>
    public bool Cancelled { get; init; }

    /// <summary>For Apple, the authorization code.</summary>
    public string? AccessToken { get; init; }
}
