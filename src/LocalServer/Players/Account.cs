using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Tilewind.LocalServer.Players;

/// <summary>A human player's account. It holds neither the user id nor the password, only their hashes.</summary>
public sealed class Account
{
    /// <summary>The profile id, by which everybody else knows the player.</summary>
    public string Id { get; set; } = "";

    public string UserKey { get; set; } = "";

    public string PasswordHash { get; set; } = "";

    /// <summary>The hashes of the anonymous ids with which devices may reconnect.</summary>
    public List<string> DeviceKeys { get; set; } = [];

    /// <summary>Unix milliseconds.</summary>
    public long CreatedAt { get; set; }

    /// <summary>Unix seconds of the last sign-in or upload.</summary>
    public long LastActivity { get; set; }

    /// <summary>The country code; null if the device did not report one.</summary>
    public string? Country { get; set; }

    /// <summary>The language at the last sign-in, as in "EN".</summary>
    public string? Language { get; set; }

    /// <summary>The client's profile map without its ids and tokens.</summary>
    public JsonObject Profile { get; set; } = [];

    [JsonIgnore]
    public string? Name => Value<string>("name");

    [JsonIgnore]
    public string? Avatar => Value<string>("avatar");

    /// <summary>An entry of the profile map; the type's default when it is missing or of another type.</summary>
    public T? Value<T>(string key) => Profile[key] is JsonValue entry && entry.TryGetValue(out T? value) ? value : default;
}
