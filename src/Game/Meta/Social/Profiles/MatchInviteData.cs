/*
 * Carries an invitation to a match between a record and a dictionary with the keys region,
 * room_name, game_arena and sent_time. Serialize writes the same four keys that Deserialize
 * requires.
 */
using System.Globalization;

namespace Tilewind.Meta.Social.Profiles;

/// <summary>Where a match takes place that a player is invited to.</summary>
public sealed record MatchInviteData(
    int Region = MatchInviteData.Unset, string? RoomName = null, int GameArena = MatchInviteData.Unset, double SentTime = 0)
{
    public const int Unset = -1;

    /// <summary>
    /// A region or arena of 0 counts as set, since only -1 means unset. SentTime plays no part, so
    /// an invitation with the default time of 0 can still be valid.
    /// </summary>
    public bool IsValid => Region != Unset && GameArena != Unset && !string.IsNullOrEmpty(RoomName);

    /// <exception cref="KeyNotFoundException">One of the four values is missing.</exception>
    public static MatchInviteData Deserialize(IReadOnlyDictionary<string, object?> fields) => new(
        Convert.ToInt32(fields["region"], CultureInfo.InvariantCulture),
        fields["room_name"]?.ToString(),
        Convert.ToInt32(fields["game_arena"], CultureInfo.InvariantCulture),
        Convert.ToDouble(fields["sent_time"], CultureInfo.InvariantCulture));

    public Dictionary<string, object?> Serialize() =>
        new() { ["region"] = Region, ["game_arena"] = GameArena, ["room_name"] = RoomName, ["sent_time"] = SentTime };

    public override string ToString() => $"region={Region} arena={GameArena} roomName={RoomName}";
}
