namespace Tilewind.Meta.Episodes.Journal;

/// <summary>One scene as the travel journal lists it.</summary>
public sealed record ZazevovozizSceneItemModel
{
    public required string SceneUid { get; init; }

    /// <summary>In the player's language.</summary>
    public required string SceneCityName { get; init; }

    /// <summary>In the player's language.</summary>
    public required string SceneCountryName { get; init; }

    /// <summary>The text id of the subtitle.</summary>
    public required string SceneSubTitle { get; init; }

    /// <summary>The text id of the scene's description.</summary>
    public required string SceneUniqueInfo { get; init; }

    /// <summary>The id of the title's format, which takes the scene's number, its city and its country.</summary>
    public required string SceneCityItemTitle { get; init; }

    /// <summary>Null if it could not be loaded.</summary>
    public required Sprite? SceneIcon { get; init; }

    public required ZazevovozizItemState ZazevovozizItemState { get; init; }

    public required int SceneTaskCount { get; init; }

    /// <summary>The number of completed tasks.</summary>
    public required int SceneProgress { get; init; }

    /// <summary>The place in the journey, from 0.</summary>
    public required int SceneOrder { get; init; }
}
