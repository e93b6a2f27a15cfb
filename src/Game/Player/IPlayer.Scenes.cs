namespace Tilewind.Player;

public partial interface IPlayer
{
    /// <summary>The scene of the story where the player is.</summary>
    string? CurrentEpisodeScene { get; }

    /// <summary>In the order in which they were opened.</summary>
    IReadOnlyList<string> OpenedEpisodeScenes { get; }
}
