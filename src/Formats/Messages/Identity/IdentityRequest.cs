namespace Tilewind.Formats.Messages.Identity;

/// <summary>A request to the identity service, which is posted as JSON to <see cref="Path"/>.</summary>
public sealed record IdentityRequest(IdentityOperation Operation)
{
    public const string Path = "identity";

    /// <summary>The secret that the last sign-in gave; the two sign-in operations need none.</summary>
    public string? SessionToken { get; init; }

    public string? DisplayName { get; init; }

    public IdentityCredential? Credential { get; init; }
}
