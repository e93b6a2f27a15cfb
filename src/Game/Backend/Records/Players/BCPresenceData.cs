using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Players;

/// <summary>Whether a team member is online, and what he or she last published as activity.</summary>
public struct BCPresenceData
{
    [JsonConverter(typeof(PlainMapConverter))]
    public Dictionary<string, object?>? from { get; set; }

    [JsonConverter(typeof(PlainMapConverter))]
    public Dictionary<string, object?>? user { get; set; }

    /// <summary>Null when the service does not say.</summary>
    public bool? online { get; set; }

    [JsonConverter(typeof(PlainMapConverter))]
    public Dictionary<string, object?>? activity { get; set; }

    /// <summary>
    /// The member's "id", "name" and "pic". Events carry them in <see cref="from"/>, lists in <see cref="user"/>.
    /// </summary>
    [JsonIgnore]
    public readonly Dictionary<string, object?>? User => from ?? user;
}
