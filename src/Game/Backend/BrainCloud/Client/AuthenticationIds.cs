namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>The user id and the password of a sign-in.</summary>
public sealed class AuthenticationIds(string externalId, string authenticationToken)
{
    public string ExternalId { get; } = externalId;

    public string AuthenticationToken { get; } = authenticationToken;
}
