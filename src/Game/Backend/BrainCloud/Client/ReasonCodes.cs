namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>The reason codes that the client gives or reacts to.</summary>
public static class ReasonCodes
{
    /// <summary>The failure has no reason code, as when the real-time channel closes.</summary>
    public const int NO_REASON_CODE = -1;

    public const int PLAYER_SESSION_EXPIRED = 40303;
    public const int NO_SESSION = 40304;
    public const int MISSING_RECORD = 40345;
    public const int NOT_INVITED_GROUP_MEMBER = 40456;
    public const int GROUP_IS_FULL = 40457;
    public const int GROUP_NOT_FOUND = 40692;

    /// <summary>No reply came, for whatever reason.</summary>
    public const int CLIENT_NETWORK_ERROR_TIMEOUT = 90001;

    /// <summary>The response was an HTTP error or not a reply of the backend service.</summary>
    public const int CLIENT_UNREADABLE_REPLY = 90002;

    public const int CLIENT_DISABLED = 90200;
}
