namespace Tilewind.Player.Database.Records;

/// <summary>The help desk's sign-in token. The database holds at most one.</summary>
public sealed class ZendeskAuthenticationDataModel
{
    /// <summary>A credential: never log it.</summary>
    [Secret]
    public string? JwtToken { get; set; }

    /// <summary>When the token expires, in Unix seconds.</summary>
    public long JwtTokenExpirationDateUtcSeconds { get; set; }
}
