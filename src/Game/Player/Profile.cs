using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Player;

/// <summary>Who the player is to others.</summary>
public class Profile
{
    public string Uid { get; set; } = "";

    public string? Name => DisplayName;

    public string? DisplayName { get; set; }

    public string? Avatar { get; set; }

    public string? Country { get; set; }

    public TeamData? CurrentTeam { get; set; }

    public string? Email { get; set; }

    public string? HighestPassedLevelId { get; set; }

    public int Trophies { get; set; }

    public bool IsDirty { get; set; }

    /// <summary>Levels won at the first try; null while nobody has counted them.</summary>
    public int? FirstTryWins { get; set; }

    /// <summary>The map that the backend stores.</summary>
    public Dictionary<string, object?> Serialize(string? userId = null) => new()
    {
        ["uid"] = string.IsNullOrEmpty(userId) ? Uid : userId,
        ["avatar"] = Avatar,
        ["name"] = Name,
    };
}
