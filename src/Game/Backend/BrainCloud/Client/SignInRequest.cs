namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>The data of a sign-in with a user id and a password. The members are named after their JSON keys.</summary>
internal sealed class SignInRequest
{
    public string? type { get; init; }

    public string? externalId { get; init; }

    public string? password { get; init; }

    public string? anonymousId { get; init; }

    public bool forceCreate { get; init; }

    public string? countryCode { get; init; }

    public string? languageCode { get; init; }

    public IReadOnlyDictionary<string, object?>? extraJson { get; init; }
}
