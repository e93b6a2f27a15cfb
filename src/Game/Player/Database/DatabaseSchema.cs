using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Backend.Records.Teams;
using Tilewind.Player.Database.Records;

namespace Tilewind.Player.Database;

/// <summary>The top-level record types of the local database. Every other stored type is embedded in one of them.</summary>
internal static class DatabaseSchema
{
    public const int Version = 15;

    /// <summary>The property that holds each type's primary key; null for a type without one.</summary>
    private static readonly Dictionary<Type, string?> s_keyProperties = new()
    {
        [typeof(ProfileDataModel)] = null,
        [typeof(ProductDataModel)] = nameof(ProductDataModel.ID),
        [typeof(ZendeskAuthenticationDataModel)] = null,
        [typeof(BCTeamEventData)] = nameof(BCTeamEventData.EventUid),
        [typeof(BCPlayerLeaderboardData)] = nameof(BCPlayerLeaderboardData.Category),
        [typeof(BCGroupLeaderboardData)] = nameof(BCGroupLeaderboardData.Category),
    };

    /// <exception cref="ArgumentException">The type is no top-level record type.</exception>
    public static string NameOf(Type type) => s_keyProperties.ContainsKey(type)
        ? type.Name
        : throw new ArgumentException($"{type.Name} is no top-level record type");

    /// <summary>Returns null for a type without a primary key.</summary>
    /// <exception cref="ArgumentException">The record lacks its key.</exception>
    public static string? KeyOf(object record)
    {
        Type type = record.GetType();
        if (s_keyProperties.GetValueOrDefault(type) is not { } property)
            return null;

        return (string?)StoredProperty.AllOf(type)[property].Get(record)
            ?? throw new ArgumentException($"{type.Name}.{property} is the primary key and must be set");
    }
}
