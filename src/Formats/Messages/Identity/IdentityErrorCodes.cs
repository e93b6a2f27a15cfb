namespace Tilewind.Formats.Messages.Identity;

/// <summary>Why a request to the identity service failed.</summary>
public static class IdentityErrorCodes
{
    public const int InvalidCredential = 4;

    /// <summary>The platform account is linked to another user.</summary>
    public const int CredentialAlreadyInUse = 10;

    public const int UserNotFound = 14;

    /// <summary>The user has another account of the same platform.</summary>
    public const int ProviderAlreadyLinked = 15;

    /// <summary>Set by the client: no answer came, or none that can be read.</summary>
    public const int NetworkRequestFailed = 19;
}
