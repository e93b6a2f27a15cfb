using Tilewind.Formats.Messages.Identity;

namespace Tilewind.Player.Login.Identity;

/// <summary>The identity service refused a request or could not be reached.</summary>
public sealed class IdentityException(int errorCode, string message) : Exception(message)
{
    /// <summary>One of <see cref="IdentityErrorCodes"/>.</summary>
    public int ErrorCode { get; } = errorCode;

    /// <summary>Replaces a single-use credential that a failed link has used up.</summary>
    public IdentityCredential? UpdatedCredential { get; init; }
}
