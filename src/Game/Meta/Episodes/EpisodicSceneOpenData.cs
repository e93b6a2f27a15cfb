using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>
/// How the episode screen was reached. <paramref name="FromScreen"/> counts only for a request of the travel journal.
/// </summary>
public readonly record struct EpisodicSceneOpenData(bool IsFromZazevovoziz, ScreenType FromScreen);
