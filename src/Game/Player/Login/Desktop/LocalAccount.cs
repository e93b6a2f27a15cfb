namespace Tilewind.Player.Login.Desktop;

/// <summary>A made-up platform account that exists on this computer only.</summary>
public sealed class LocalAccount
{
    public AccountType Platform { get; init; }

    public string Name { get; init; } = "";

    public string Id { get; init; } = "";

    /// <summary>A random secret by which the identity service knows the account.</summary>
    public string Token { get; init; } = "";
}
