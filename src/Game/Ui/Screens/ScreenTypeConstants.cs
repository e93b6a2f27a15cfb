namespace Tilewind.Ui.Screens;

public static class ScreenTypeConstants
{
    /// <summary>The map that the game starts from.</summary>
    public const ScreenType PrimaryMap = ScreenType.EpisodeScreen;
}
