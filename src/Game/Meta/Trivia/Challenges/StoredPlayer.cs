using Tilewind.Backend.Records.Players;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>A favourite or a suggested player, whom the backend keeps as an entity.</summary>
public sealed class StoredPlayer(BCPlayerProfileData profile, string entityId = "")
{
    public BCPlayerProfileData Profile { get; } = profile;

    /// <summary>Empty until the backend has created the entity.</summary>
    public string EntityId { get; set; } = entityId;
}
