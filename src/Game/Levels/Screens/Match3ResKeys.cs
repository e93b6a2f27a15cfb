namespace Tilewind.Levels.Screens;

/// <summary>Resources that every level screen needs.</summary>
public static class Match3ResKeys
{
    public const string BonusTimeOverlayName = "BonusTimeOverlay";
    public const string BonusTimeOverlayPrefabName = "Prefabs/BonusTimeOverlay";
    public const string Match3SoundsContext = "Audio/Match3SoundsContextSettings";
    public const string Match3VoiceoverContext = "Audio/Match3VoiceoverContextSettings";

    /// <summary>The crown on the cards of players, loaded when one is shown.</summary>
    public const string ProfileCrown = "Prefabs/ProfileCrown";
}
