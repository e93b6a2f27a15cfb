namespace Tilewind.Meta.Episodes;

/// <summary>Keeps the scenes of the story.</summary>
public class EpisodicScenesManager
{
    private static readonly ProcessValue<bool> s_isNewSceneVisited = new(true);

    /// <summary>False from the opening of a scene until the player has been there.</summary>
    public static bool IsNewSceneVisited
    {
        get => s_isNewSceneVisited.Value;
        set => s_isNewSceneVisited.Value = value;
    }
}
