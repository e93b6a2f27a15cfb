namespace Tilewind.Formats.Messages.Rpc;

/// <summary>Why the server refused a command.</summary>
public enum ServerError
{
    NoError = 0,
    ServerErrorSessionInvalid = 1,
    ServerErrorUserBanned = 2,
    ServerErrorAuthFailed = 3,

    /// <summary>The player must sign in again and take the server's state.</summary>
    ServerErrorForceSync = 4,
}
