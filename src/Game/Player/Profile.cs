namespace Tilewind.Player;

/// <summary>Who the player is to others.</summary>
public class Profile
{
    public string Uid { get; set; } = "";

    /// <summary>Levels won at the first try; null while nobody has counted them.</summary>
    public int? FirstTryWins { get; set; }
}
